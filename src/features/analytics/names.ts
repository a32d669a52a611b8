import { FEED_TYPE, type FeedType } from '@contract/codes';
import { activityName, type Shown } from '@/features/activities/visual';
import { localize } from '@/foundation/texts';

export const isFeed = (slug: string): slug is FeedType => Object.values<string>(FEED_TYPE).includes(slug);

/** What stands for an activity, or for one of its kinds, wherever a record could. */
export const shownAs = (type: string, subType?: string): Shown => ({
  activityType: type,
  otherActivityType: subType,
  ...(subType && isFeed(subType) && { feeding: { feedType: subType } }),
});

/** An activity, or a kind of feed: "Sleep", "Bottle". */
export const activityOrFeedName = (slug: string) =>
  isFeed(slug) ? localize(`enum.feedingOptionList.${slug}`) : activityName(slug);
