import { BANNER_SCREEN } from '@contract/codes';
import { ActivityCalendar } from '@/features/activityDetails/ActivityCalendar';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { localize } from '@/foundation/texts';
import { symptomsReview } from './review';

/** What parents noticed while their baby was ill, and when. */
export default function SymptomsDetail() {
  const review = useActivityDetails(symptomsReview);
  const count = review.records.length;
  return (
    <ActivityDetailScreen review={review} banners={BANNER_SCREEN.SYMPTOMS_DASHBOARD}>
      <LastRecordCard review={review} />
      <ActivityCalendar
        review={review}
        total={{ value: String(count), caption: localize('symptoms.entries', { count }) }}
      />
    </ActivityDetailScreen>
  );
}
