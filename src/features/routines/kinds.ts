import type { TrackedActivity } from '@contract/activities';
import { FEED_TYPE, ROUTINE_TYPE, type RoutineType, typeOf } from '@contract/codes';
import { OTHER_ACTIVITIES } from '@contract/rules/otherActivities';
import { activeTypes } from '@/features/activities/useActivityTypes';

const FEEDS: string[] = [FEED_TYPE.SOLIDS, FEED_TYPE.NURSING, FEED_TYPE.BOTTLE];
/** What is drunk all day long has no time of its own. */
const OTHERS = Object.entries(OTHER_ACTIVITIES).flatMap(([slug, { tracks }]) => (tracks === 'duration' ? slug : []));

/** What a baby's routine can hold: what is tracked for it. Some activities are of several kinds. */
export function offerOf(types: TrackedActivity[] = []) {
  const tracked = new Set(activeTypes(types).map(({ slug }) => typeOf(slug)));
  const others = OTHERS.filter((slug) => tracked.has(slug));
  const isOffered = (type: RoutineType) => (type === ROUTINE_TYPE.OTHER ? others.length > 0 : tracked.has(type));
  return {
    types: Object.values(ROUTINE_TYPE).filter(isOffered),
    kindsOf: (type: RoutineType | ''): string[] =>
      type === ROUTINE_TYPE.FEEDING ? FEEDS : type === ROUTINE_TYPE.OTHER ? others : [],
  };
}
