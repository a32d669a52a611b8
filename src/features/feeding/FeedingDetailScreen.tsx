import { BANNER_SCREEN, FEED_TYPE, type FeedType } from '@contract/codes';
import type { ComponentType } from 'react';
import { TabBar } from '@/components/layout/TabBar';
import { useParams, useStack } from '@/components/navigation';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { type Review, useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { BottleReview } from './BottleReview';
import { NursingReview } from './NursingReview';
import { feedingOptionList, feedTypeOf } from './options';
import { feedingReviews } from './review';
import { SolidsReview } from './SolidsReview';

const PARTS: Record<FeedType, ComponentType<{ review: Review }>> = {
  nursing: NursingReview,
  bottle: BottleReview,
  solids: SolidsReview,
};

/** How a baby was fed: each kind has a review of its own. */
export default function FeedingDetailScreen() {
  const { subType } = useParams<'FeedingDetail'>();
  const { setParams } = useStack();
  const shown = feedTypeOf(subType) ?? FEED_TYPE.NURSING;
  const review = useActivityDetails(feedingReviews[shown]);
  const Parts = PARTS[shown];
  return (
    <ActivityDetailScreen review={review} banners={BANNER_SCREEN.FEEDING_DASHBOARD}>
      <TabBar tabList={feedingOptionList} selectedTab={shown} onPress={(id) => setParams({ subType: id })} />
      <Parts review={review} />
    </ActivityDetailScreen>
  );
}
