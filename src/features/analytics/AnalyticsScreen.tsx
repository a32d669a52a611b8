import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { BANNER_SCREEN, BANNER_PLACEMENT as Placement } from '@contract/codes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { usePeriod } from '@/components/dates/usePeriod';
import { Screen } from '@/components/layout/Screen';
import { TabBar } from '@/components/layout/TabBar';
import { getBabyTrackingActivitiesTimeline } from '@/features/activities/calls';
import { TimelineList } from '@/features/activities/TimelineList';
import { useActivityTypes } from '@/features/activities/useActivityTypes';
import { CustomDynamicHeaderForBaby } from '@/features/babies/CustomDynamicHeaderForBaby';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { type Pages, usePages } from '@/foundation/store/usePages';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { Filter } from './Filter';
import { Nothing } from './Nothing';
import { PeriodParts } from './PeriodParts';
import { Shared } from './Shared';
import { chipsOf, selectionOf } from './selection';
import { useAnalytics } from './useAnalytics';

const INTERVAL = 'interval';
const TABS = [
  { id: 'day', title: 'enum.analyticsOptionList.daily' },
  { id: 'week', title: 'enum.analyticsOptionList.weekly' },
  { id: 'month', title: 'enum.analyticsOptionList.monthly' },
  { id: INTERVAL, title: 'enum.analyticsOptionList.interval' },
] as const;
const SCREEN = BANNER_SCREEN.ANALYTICS_DASHBOARD;

const NO_RECORDS: Pages<Activity> = {
  items: [],
  isLoading: false,
  hasFailed: false,
  hasMore: false,
  reload: () => {},
  more: () => {},
  paging: { onEndReached: () => {}, onEndReachedThreshold: 1 },
};

/** How a day, a week or a month was beside the one before; or every record with the time between them. */
export default function AnalyticsScreen() {
  const baby: Baby = useSelector(babyDetailSelector);
  const [period, setPeriod] = usePeriod();
  const [isInterval, setInterval] = useState(false);
  const [chosen, setChosen] = useState<string[]>([]);
  const [isSharing, setSharing] = useState(false);
  const activities = chipsOf(useActivityTypes(baby.id).data);

  const analytics = useAnalytics(baby, isInterval ? undefined : period, chosen);
  const newestFirst = { ...selectionOf(chosen), activityType: '', sortBy: 'startDate', sortOrder: 1 } as const;
  const timeline = usePages(getBabyTrackingActivitiesTimeline, (page, last) => {
    const after = last && { id: last.id, startDate: last.startDate };
    return isInterval && baby.id ? { patientId: baby.id, data: { ...newestFirst, ...page, after } } : undefined;
  });

  function open(tab: (typeof TABS)[number]['id']) {
    setInterval(tab === INTERVAL);
    if (tab !== INTERVAL) setPeriod({ ...period, mode: tab });
  }
  return (
    <Screen
      scrolls={false}
      header={
        <CustomDynamicHeaderForBaby
          subHeaderExist
          babyDetails={baby}
          activityType={BTActivityTypeEnum.ANALYTICS}
          subHeaderTitle={localize('more.analytics')}
          rightIcon="share"
          rightLabel={localize('analytics.share')}
          onRightButtonClickHandler={analytics.isEmpty === false ? () => setSharing(true) : undefined}
          subHeaderText={localize('analytics.subtitle', { babyName: baby.firstName })}
        />
      }
    >
      <TimelineList
        showsGaps
        list={isInterval ? timeline : { ...NO_RECORDS, reload: analytics.reload }}
        babyDetails={baby}
        header={
          <View style={styles.parts}>
            <TabBar tabList={TABS} selectedTab={isInterval ? INTERVAL : period.mode} onPress={open} />
            <Filter activities={activities} chosen={chosen} onChange={setChosen} />
            {!isInterval && <PeriodParts baby={baby} period={period} setPeriod={setPeriod} analytics={analytics} />}
          </View>
        }
        empty={isInterval ? <Nothing baby={baby} isChosen={chosen.length > 0} ever /> : <View />}
        footer={
          isInterval || analytics.rows !== undefined ? (
            <>
              <BannerComponent screen_name={SCREEN} section={Placement.TOP} />
              <BannerComponent screen_name={SCREEN} section={Placement.BOTTOM} />
            </>
          ) : null
        }
      />
      <Shared visible={isSharing} onClose={() => setSharing(false)} baby={baby} period={period} analytics={analytics} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  parts: { gap: RfH(14), paddingTop: RfH(6), paddingBottom: RfH(14) },
});
