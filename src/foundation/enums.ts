import { ACTIVITY_TYPE, PUSH_MODULE, TRACKED_TYPE } from '@contract/codes';

/** What is logged, and what else has a colour, a name and a picture like an activity. */
export const BTActivityTypeEnum = {
  ...ACTIVITY_TYPE,
  DIAPERCHANGE: TRACKED_TYPE.DIAPER_CHANGE,
  EVENT: 'event',
  MEMORIES: 'memories',
  APPOINTMENT: PUSH_MODULE.APPOINTMENT,
  ANALYTICS: 'analytics',
} as const;

export const ThumbnailTypeEnum = {
  XLARGE: 'xlarge',
  LARGE: 'large',
  MEDIUM: 'medium',
  SMALL: 'small',
} as const;
