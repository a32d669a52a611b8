import { BANNER_SCREEN } from '@contract/codes';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { AmountChart } from '@/features/activityDetails/AmountChart';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { Trends } from '@/features/activityDetails/Trends';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { LiveTimerCard } from '@/features/timers/LiveTimerCard';
import { pumped, pumpingReview } from './review';

/** How much milk was pumped for a baby. */
export default function PumpingDetailScreen() {
  const review = useActivityDetails(pumpingReview);
  return (
    <ActivityDetailScreen review={review} banners={BANNER_SCREEN.PUMPING_DASHBOARD}>
      <LiveTimerCard kind="pumping" baby={review.baby} />
      <LastRecordCard review={review} />
      <AmountChart review={review} amountOf={pumped} ofWeek="activity.meanOfDay" />
      <Trends review={review} />
    </ActivityDetailScreen>
  );
}
