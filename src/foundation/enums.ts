import { ACTIVITY_TYPE, DIAPER_CHANGE, PUSH_MODULE } from '@contract/codes';

/** What is logged, and what else has a colour, a name and a picture like an activity. */
export const BTActivityTypeEnum = {
  ...ACTIVITY_TYPE,
  DIAPERCHANGE: DIAPER_CHANGE,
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
