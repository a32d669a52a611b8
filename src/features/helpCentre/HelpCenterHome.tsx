import { CONTACT_SOURCE, FAQ_MODULE } from '@contract/codes';
import type { FaqModule } from '@contract/help';
import { StyleSheet, View } from 'react-native';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { MenuCard } from '@/components/layout/MenuCard';
import { Screen } from '@/components/layout/Screen';
import { type IconName, Onward } from '@/components/pictures/Icon';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { navigate } from '@/foundation/navigation';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, RfH } from '@/foundation/theme';
import { getAppEnquiry, getFaqModuleList, LATEST_REQUESTS } from './calls';

const ICONS = new Map<string, IconName>([
  [FAQ_MODULE.GENERAL_INQUIRY, 'help'],
  [FAQ_MODULE.ACTIVITY_TRACKING, 'square-pen'],
  [FAQ_MODULE.GROWTH_TRACKING, 'trending-up'],
  [FAQ_MODULE.HEALTH_TRACKING, 'heart-pulse'],
  [FAQ_MODULE.MEMORIES, 'image'],
  [FAQ_MODULE.BABY_CAREGIVER, 'users'],
  [FAQ_MODULE.ASK_EXPERT, 'stethoscope'],
  [FAQ_MODULE.ROUTINE, 'clock'],
  [FAQ_MODULE.SUBSCRIPTION, 'gift'],
]);

/** Answers by topic, and the way to people who know more. */
export default function HelpCenterHome() {
  return (
    <Screen header={<CustomHeader titleText={localize('helpCenter.helpCenter')} />} contentStyle={styles.page}>
      <CustomSearch value="" placeholder={localize('helpCenter.askQuestion')} onPress={() => navigate('FaqList', {})} />
      <Support />
      <Topics />
    </Screen>
  );
}

function Support() {
  const { data } = useQuery(getAppEnquiry, LATEST_REQUESTS);
  const open = data?.countSummary.find(({ is_closed }) => !is_closed)?.count;
  return (
    <MenuCard
      title={localize('helpCenter.selfService')}
      items={[
        {
          title: localize('helpCenter.serviceProgress'),
          category: open ? localize('helpCenter.openRequest', { count: open }) : undefined,
          iconName: 'inbox',
          isHideRightIcon: true,
          rightImageComponent: (
            <>
              {!!open && <View style={styles.dot} />}
              <Onward />
            </>
          ),
          onPress: () => navigate('ServiceRequest'),
        },
        {
          title: localize('helpCenter.raiseRequest'),
          iconName: 'message-circle',
          onPress: () => navigate('RaiseRequest', {}),
        },
        {
          title: localize('profile.suggestAFeature'),
          iconName: 'lightbulb',
          onPress: () => navigate('SupportAndFeedBack', { source: CONTACT_SOURCE.FEATURE_SUGGESTION }),
        },
      ]}
    />
  );
}

function Topics() {
  const { data, isLoading, reload } = useQuery(getFaqModuleList, {});
  const open = ({ module }: FaqModule) => navigate('FaqList', { module });
  if (!data) return isLoading ? <ListViewSkeleton lines={1} height={RfH(480)} /> : <LoadFailed onRetry={reload} />;
  return (
    <MenuCard
      title={localize('helpCenter.faqs')}
      items={data.map((topic) => ({
        title: topic.title,
        iconName: ICONS.get(topic.module),
        onPress: () => open(topic),
      }))}
    />
  );
}

const styles = StyleSheet.create({
  page: { gap: RfH(20) },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.red2 },
});
