import { ACTIVITY_TYPE, BANNER_SCREEN, FEED_TYPE, type FeedType } from '@contract/codes';
import { type ComponentType, useState } from 'react';
import { Screen } from '@/components/layout/Screen';
import { TabBar } from '@/components/layout/TabBar';
import { useParams, useStack } from '@/components/navigation';
import { Loader } from '@/components/waiting/Loader';
import { activityName } from '@/features/activities/visual';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { type Review, useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { CustomDynamicHeaderForBaby } from '@/features/babies/CustomDynamicHeaderForBaby';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { useQuery } from '@/foundation/store/useQuery';
import { BottleReview } from './BottleReview';
import { getLastFeed, lastFeedOf } from './calls';
import { NursingReview } from './NursingReview';
import { feedingOptionList, feedTypeOf } from './options';
import { feedingReviews } from './review';
import { SolidsReview } from './SolidsReview';
import { useLastKind } from './useLastKind';

const PARTS: Record<FeedType, ComponentType<{ review: Review }>> = {
  nursing: NursingReview,
  bottle: BottleReview,
  solids: SolidsReview,
};

/** How a baby was fed: each kind has a review of its own. Who asks for none of them sees the one that came last. */
export default function FeedingDetailScreen() {
  const { subType } = useParams<'FeedingDetail'>();
  const baby = useBabyOfScreen();
  const asked = feedTypeOf(subType);
  const { hasFailed } = useQuery(getLastFeed, asked || !baby.id ? undefined : lastFeedOf(baby.id));
  const last = useLastKind(baby.id) ?? (hasFailed ? FEED_TYPE.NURSING : undefined);
  /** Whatever is logged meanwhile, nobody is taken to another tab. */
  const [opened, setOpened] = useState<{ babyId: string; kind: FeedType }>();
  if (last && opened?.babyId !== baby.id) setOpened({ babyId: baby.id, kind: last });
  const shown = asked ?? (opened?.babyId === baby.id ? opened.kind : undefined);
  if (shown) return <FeedsOf kind={shown} />;
  return (
    <Screen
      contentStyle={{ justifyContent: 'center' }}
      header={
        <CustomDynamicHeaderForBaby
          subHeaderExist
          babyDetails={baby}
          activityType={ACTIVITY_TYPE.FEEDING}
          subHeaderTitle={activityName(ACTIVITY_TYPE.FEEDING)}
        />
      }
    >
      <Loader size="large" />
    </Screen>
  );
}

function FeedsOf({ kind }: { kind: FeedType }) {
  const { setParams } = useStack();
  const review = useActivityDetails(feedingReviews[kind]);
  const Parts = PARTS[kind];
  return (
    <ActivityDetailScreen review={review} banners={BANNER_SCREEN.FEEDING_DASHBOARD}>
      <TabBar tabList={feedingOptionList} selectedTab={kind} onPress={(id) => setParams({ subType: id })} />
      <Parts review={review} />
    </ActivityDetailScreen>
  );
}
