import { activityName } from '@/features/activities/visual';
import { FeedingTypesList } from '@/features/activityDetails/analyticsOptions';
import { localize } from '@/foundation/texts';

/** An activity, or a kind of feed: "Sleep", "Bottle". */
export const nameOf = (slug: string) =>
  FeedingTypesList.includes(slug) ? localize(`enum.feedingOptionList.${slug}`) : activityName(slug);
