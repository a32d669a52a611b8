import type { TrackedActivity } from '@contract/activities';
import { FEED_TYPE, typeOf } from '@contract/codes';
import { withOthersAsOne } from '@/features/activities/useActivityTypes';
import {
  ActivityType as ALL_TYPES,
  FeedingTypesList as FEED_TYPES,
  SubActivityTypes as OTHERS,
} from '@/features/activityDetails/analyticsOptions';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';

/** Too rare to be compared; while nothing is chosen they show among the others. */
const RARE: string[] = [Type.MEDICINE, Type.VACCINATION, Type.MILESTONE, Type.SYMPTOMS, Type.TEETHING];

/** What can be chosen: the family's activities in its own order, and each kind of feed by itself. */
export function chipsOf(types?: TrackedActivity[]): string[] {
  const slugs = withOthersAsOne(types)
    .map(({ slug }) => slug)
    .filter((slug) => !RARE.includes(slug));
  if (!slugs.includes(Type.FEEDING)) return slugs;
  return [...slugs.filter((slug) => slug !== Type.FEEDING), FEED_TYPE.BOTTLE, FEED_TYPE.NURSING, FEED_TYPE.SOLIDS];
}

/** What the server is asked for: everything, until something is chosen. */
export function selectionOf(chosen: string[]) {
  if (!chosen.length) return { activityTypes: ALL_TYPES, subActivityTypes: OTHERS, feedingTypes: FEED_TYPES };
  const isFeed = (slug: string) => FEED_TYPES.includes(slug);
  return {
    activityTypes: chosen.filter((slug) => !isFeed(slug)).map(typeOf),
    subActivityTypes: [],
    feedingTypes: chosen.filter(isFeed),
  };
}
