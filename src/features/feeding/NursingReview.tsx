import { ActivityCalendar } from '@/features/activityDetails/ActivityCalendar';
import { rowsOf, sum } from '@/features/activityDetails/figures';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { Trends } from '@/features/activityDetails/Trends';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { LiveTimerCard } from '@/features/timers/LiveTimerCard';
import { secondsToMinutes } from '@/foundation/dates';
import { localize } from '@/foundation/texts';

/** What the review of feeding shows of nursing. */
export function NursingReview({ review }: { review: Review }) {
  const rows = rowsOf(review.details?.summaryData?.results);
  const seconds = sum(rows, 'nursing_left_duration') + sum(rows, 'nursing_right_duration');
  return (
    <>
      <LiveTimerCard kind="nursing" baby={review.baby} />
      <LastRecordCard review={review} />
      <ActivityCalendar
        review={review}
        total={{ value: secondsToMinutes(seconds), caption: localize('feeding.nursed') }}
      />
      <Trends review={review} />
    </>
  );
}
