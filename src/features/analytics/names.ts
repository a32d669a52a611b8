import { FEED_TYPE, type FeedType } from '@contract/codes';
import { activityName } from '@/features/activities/visual';
import { localize } from '@/foundation/texts';

export const isFeed = (slug: string): slug is FeedType => Object.values<string>(FEED_TYPE).includes(slug);

/** An activity, or a kind of feed: "Sleep", "Bottle". */
export const nameOf = (slug: string) =>
  isFeed(slug) ? localize(`enum.feedingOptionList.${slug}`) : activityName(slug);
