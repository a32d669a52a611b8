import { useParams } from '@/components/navigation';
import { ActivityCalendar } from '@/features/activityDetails/ActivityCalendar';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { lasted, totalAsleep } from '@/features/activityDetails/trends';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { BannerScreenEnum, BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';

/** The naps and nights of a baby. */
export default function SleepDetailScreen() {
  const params = useParams<'SleepDetail'>();
  const review = useActivityDetails({ activity: BTActivityTypeEnum.SLEEP, baby: params.babyDetails });
  const total = lasted(totalAsleep(review.details?.summaryData?.results));
  return (
    <ActivityDetailScreen
      review={review}
      params={params}
      banners={BannerScreenEnum.SLEEP_DASHBOARD}
      timer="sleep"
      chart={<ActivityCalendar review={review} total={{ value: total, caption: localize('sleep.asleep') }} />}
    />
  );
}
