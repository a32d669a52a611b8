import type { TrackedActivity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { BANNER_SCREEN } from '@contract/codes';
import { useSelector } from 'react-redux';
import { today } from '@/components/dates/period';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { TabBar } from '@/components/layout/TabBar';
import { useInFront, useParams, useStack } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { activeTypes, isGroup, isOther, useActivityTypes } from '@/features/activities/useActivityTypes';
import { ActivityCalendar } from '@/features/activityDetails/ActivityCalendar';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { rowsOf } from '@/features/activityDetails/figures';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { Trends } from '@/features/activityDetails/Trends';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { LiveTimerCard } from '@/features/timers/LiveTimerCard';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { NothingTracked } from './NothingTracked';
import { otherReview, totalOf } from './review';

/** How a baby spends its days: a tab for each activity that its family tracks. */
export default function OthersActivityDetailsScreen() {
  const { activityData } = useParams<'OthersActivityDetails'>();
  const baby = useBabyOfScreen();
  const { data, hasFailed, reload } = useActivityTypes(baby.id);
  const types = activeTypes(data).filter((type) => isOther(type) && !isGroup(type));
  const { setParams } = useStack();

  const shown = types.find(({ slug }) => slug === activityData?.slug) ?? types[0];
  const show = (slug: string) => setParams({ activityData: { slug } });
  if (shown) return <Review baby={baby} types={types} shown={shown} onShow={show} />;
  return (
    <Screen header={<CustomHeader titleText={localize('activity.othersActivities')} />}>
      {data ? <NothingTracked baby={baby} /> : hasFailed ? <LoadFailed onRetry={reload} /> : <Loading />}
    </Screen>
  );
}

const Loading = () => <ListViewSkeleton lines={3} height={RfH(120)} />;

interface ReviewProps {
  baby: Baby;
  types: TrackedActivity[];
  shown: TrackedActivity;
  onShow: (slug: string) => void;
}

function Review({ baby, types, shown, onShow }: ReviewProps) {
  const review = useActivityDetails(otherReview(shown));
  const units = useSelector(defaultUnitsSelector);
  const { details, setPeriod } = review;
  // Whoever comes back from somewhere else wants to know about today.
  useInFront(() => setPeriod(today()));
  function show(slug: string) {
    onShow(slug);
    setPeriod(today());
  }
  return (
    <ActivityDetailScreen review={review} banners={BANNER_SCREEN.OTHER_ACTIVITY_DASHBOARD}>
      <TabBar tabList={types.map(({ slug: id, title }) => ({ id, title }))} selectedTab={shown.slug} onPress={show} />
      <LiveTimerCard kind="other" baby={baby} />
      <LastRecordCard review={review} />
      <ActivityCalendar
        review={review}
        total={totalOf(shown, rowsOf(details?.summaryData?.results), { units, baby })}
      />
      <Trends review={review} />
    </ActivityDetailScreen>
  );
}
