import { ActivityCalendar } from '@/features/activityDetails/ActivityCalendar';
import { totalCount } from '@/features/activityDetails/figures';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { localize } from '@/foundation/texts';

/** What the review of feeding shows of solid food. */
export function SolidsReview({ review }: { review: Review }) {
  const count = totalCount(review.details?.summaryData?.results);
  return (
    <>
      <LastRecordCard review={review} />
      <ActivityCalendar
        review={review}
        total={{ value: String(count), caption: localize('feeding.meals', { count }) }}
      />
    </>
  );
}
