import { BANNER_SCREEN } from '@contract/codes';
import { ActivityCalendar } from '@/features/activityDetails/ActivityCalendar';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { totalCount } from '@/features/activityDetails/figures';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { Trends } from '@/features/activityDetails/Trends';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { localize } from '@/foundation/texts';
import { diaperReview } from './review';

/** The diaper changes of a baby. */
export default function DiaperChangeDetailsScreen() {
  const review = useActivityDetails(diaperReview);
  const count = totalCount(review.details?.summaryData?.results);
  return (
    <ActivityDetailScreen review={review} banners={BANNER_SCREEN.DIAPER_DASHBOARD}>
      <LastRecordCard review={review} />
      <ActivityCalendar
        review={review}
        total={{ value: String(count), caption: localize('diaper.changes', { count }) }}
      />
      <Trends review={review} />
    </ActivityDetailScreen>
  );
}
