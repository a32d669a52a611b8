import type { Activity } from '@contract/activities';
import { ACTIVITY_TYPE, FEED_TYPE, OTHER_ACTIVITY_TYPE as OTHER } from '@contract/codes';
import { activityTypeColorCode } from '@/foundation/activity';

// What the analytics ask for while nothing is chosen

export const ActivityType: string[] = [
  ACTIVITY_TYPE.SLEEP,
  ACTIVITY_TYPE.DIAPER,
  ACTIVITY_TYPE.PUMPING,
  ACTIVITY_TYPE.MEDICINE,
  ACTIVITY_TYPE.VACCINATION,
  ACTIVITY_TYPE.TEMPERATURE,
  ACTIVITY_TYPE.GROWTH,
  ACTIVITY_TYPE.FEEDING,
  ACTIVITY_TYPE.MILESTONE,
  ACTIVITY_TYPE.SYMPTOMS,
  ACTIVITY_TYPE.TEETHING,
  ACTIVITY_TYPE.OTHER,
];
export const SubActivityTypes: string[] = [
  OTHER.CRAWLING,
  OTHER.BATH_TIME,
  OTHER.STORY_TIME,
  OTHER.TUMMY_TIME,
  OTHER.PLAY_TIME,
  OTHER.SCREEN_TIME,
  OTHER.OUTDOOR_PLAY,
  OTHER.INDOOR_PLAY,
];
export const FeedingTypesList: string[] = [FEED_TYPE.SOLIDS, FEED_TYPE.NURSING, FEED_TYPE.BOTTLE];

/** The colour of a record on dials and grids. What parents made up has none of its own. */
export function getBackgroundColor(
  record?: Pick<Activity, 'activityType' | 'otherActivityType'> & { feeding?: { feedType?: string } },
) {
  const { activityType = '', otherActivityType = '', feeding } = record ?? {};
  const { feedType = '' } = feeding ?? {};
  if (activityType === ACTIVITY_TYPE.OTHER) {
    return SubActivityTypes.includes(otherActivityType) ? activityTypeColorCode(otherActivityType) : undefined;
  }
  if (activityType === ACTIVITY_TYPE.FEEDING && FeedingTypesList.includes(feedType)) {
    return activityTypeColorCode(feedType);
  }
  return ActivityType.includes(activityType) ? activityTypeColorCode(activityType) : undefined;
}
