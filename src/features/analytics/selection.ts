import type { TrackedActivity } from '@contract/activities';
import { FEED_TYPE, typeOf } from '@contract/codes';
import { activityKind } from '@/features/activities/register';
import { withOthersAsOne } from '@/features/activities/useActivityTypes';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { isFeed } from './names';

/** What can be chosen: the family's activities in its own order, and each kind of feed by itself. */
export function chipsOf(types?: TrackedActivity[]): string[] {
  const slugs = withOthersAsOne(types)
    .map(({ slug }) => slug)
    .filter((slug) => !activityKind(slug)?.isRare);
  if (!slugs.includes(Type.FEEDING)) return slugs;
  return [...slugs.filter((slug) => slug !== Type.FEEDING), FEED_TYPE.BOTTLE, FEED_TYPE.NURSING, FEED_TYPE.SOLIDS];
}

/** What the server is asked for: everything, until something is chosen. */
export const selectionOf = (chosen: string[]) => ({
  activityTypes: chosen.filter((slug) => !isFeed(slug)).map(typeOf),
  feedingTypes: chosen.filter(isFeed),
});
