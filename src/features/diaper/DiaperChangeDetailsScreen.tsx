import { useParams } from '@/components/navigation';
import { ActivityCalendar } from '@/features/activityDetails/ActivityCalendar';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { totalCount } from '@/features/activityDetails/trends';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { BannerScreenEnum, BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';

/** The diaper changes of a baby. */
export default function DiaperChangeDetailsScreen() {
  const params = useParams<'DiaperChangeDetails'>();
  const review = useActivityDetails({ activity: BTActivityTypeEnum.DIAPERCHANGE, baby: params.babyDetails });
  const count = totalCount(review.details?.summaryData?.results);
  return (
    <ActivityDetailScreen
      review={review}
      params={params}
      banners={BannerScreenEnum.DIAPER_DASHBOARD}
      chart={
        <ActivityCalendar
          review={review}
          total={{ value: String(count), caption: localize('diaper.changes', { count }) }}
        />
      }
    />
  );
}
