import { BANNER_SCREEN } from '@contract/codes';
import { ActivityCalendar } from '@/features/activityDetails/ActivityCalendar';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { Trends } from '@/features/activityDetails/Trends';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { LiveTimerCard } from '@/features/timers/LiveTimerCard';
import { secondsToMinutes } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { sleepReview, totalAsleep } from './review';

/** The naps and nights of a baby. */
export default function SleepDetailScreen() {
  const review = useActivityDetails(sleepReview);
  const total = secondsToMinutes(totalAsleep(review.details?.summaryData?.results));
  return (
    <ActivityDetailScreen review={review} banners={BANNER_SCREEN.SLEEP_DASHBOARD}>
      <LiveTimerCard kind="sleep" baby={review.baby} />
      <LastRecordCard review={review} />
      <ActivityCalendar review={review} total={{ value: total, caption: localize('sleep.asleep') }} />
      <Trends review={review} />
    </ActivityDetailScreen>
  );
}
