import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { FloatingActionButton } from '@/components/buttons/FloatingActionButton';
import { IconButton } from '@/components/buttons/IconButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { CustomHeader, useBackButton } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useChosen } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { CustomText, type } from '@/components/words/CustomText';
import { hasUnreadSelector } from '@/features/notifications/useInbox';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { Discover } from './Discover';
import { CommunityInterests } from './Interests';
import { MyProfile } from './MyProfile';
import { useMyGroupList } from './mine';
import { Feed } from './posts/Feed';
import { FeedListSkeleton } from './posts/PostList';

const TABS = [
  { id: 'communities', title: 'community.communities' },
  { id: 'feed', title: 'community.feed' },
  { id: 'profile', title: 'community.myProfile' },
] as const;
type Tab = (typeof TABS)[number]['id'];

/** With fewer groups a feed has too little to say. */
const ENOUGH = 5;

/** The entry to everything that parents tell each other. */
export default catchError(function CommunityScreen() {
  const { groups, hasFailed } = useMyGroupList();
  const [tab, setTab] = useChosen<Tab>('tab', 'feed');
  /** Until they have picked their groups. The first answer says it. */
  const [isNew, setNew] = useState<boolean>();
  if (groups && isNew === undefined) setNew(!groups.length);
  if (isNew) return <PickGroups count={groups?.length ?? 0} onDone={() => setNew(false)} />;

  const isKnown = isNew === false || hasFailed;
  return (
    <Screen scrolls={false} header={<Header tab={tab} onPress={setTab} />}>
      <FloatingActionButton
        icon="pencil"
        label={localize('community.newPost')}
        onPress={() => navigate('New_post', {})}
      />
      {tab === 'communities' && <Discover />}
      {tab === 'feed' && (isKnown ? <Feed /> : <FeedListSkeleton cards={3} />)}
      {tab === 'profile' && <MyProfile />}
    </Screen>
  );
});

interface HeaderProps {
  tab: Tab;
  onPress: (tab: Tab) => void;
}

function Header({ tab, onPress }: HeaderProps) {
  const hasUnread = useSelector(hasUnreadSelector);
  const goBack = useBackButton('community');
  return (
    <View style={styles.bar}>
      <IconButton icon="chevron-left" size={24} label={localize('common.back')} circle={44} onPress={goBack} />
      <View role="tablist" style={styles.tabs}>
        {TABS.map(({ id, title }) => {
          const isOn = id === tab;
          return (
            <Touch key={id} role="tab" aria-selected={isOn} onPress={() => onPress(id)} style={styles.tab}>
              <CustomText
                {...type.value}
                fontFamily={isOn ? fonts.fontSemibold : fonts.fontRegular}
                fontSize={responsiveFontSize(isOn ? 18 : 16)}
                color={isOn ? colors.secondary : tones.quiet}
                maxFontSizeMultiplier={1.4}
              >
                {localize(title)}
              </CustomText>
              <View style={[styles.line, isOn && styles.on]} />
            </Touch>
          );
        })}
      </View>
      <IconButton
        icon="bell"
        size={22}
        label={localize(hasUnread ? 'baby.newNotifications' : 'profile.notifications')}
        circle={44}
        color={colors.primary}
        onPress={() => navigate('Notification_list')}
      >
        {hasUnread && <View style={styles.dot} />}
      </IconButton>
    </View>
  );
}

/** For whoever is here for the first time. */
function PickGroups({ count, onDone }: { count: number; onDone: () => void }) {
  const missing = ENOUGH - count;
  return (
    <Screen
      header={<CustomHeader titleText="" onBackPressHandler={missing > 0 ? undefined : onDone} />}
      footer={
        <RoundedButton
          title={
            missing > 0 ? localize('community.ofSelected', { count, all: ENOUGH }) : localize('community.openFeed')
          }
          disabled={missing > 0}
          onPress={onDone}
        />
      }
    >
      <View style={styles.welcome}>
        <CustomText {...type.page} role="heading" aria-level={1}>
          {localize('community.interests')}
        </CustomText>
        <CustomText {...type.body} color={tones.quiet}>
          {localize('community.pickThings')}
        </CustomText>
      </View>
      <CommunityInterests />
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: RfH(56), paddingHorizontal: RfW(6) },
  tabs: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(16), paddingLeft: RfW(6) },
  tab: { minHeight: 44, minWidth: 44, alignItems: 'center', justifyContent: 'center' },
  line: { width: 14, height: 3, borderRadius: 2, marginTop: 2 },
  on: { backgroundColor: colors.primary },
  dot: {
    position: 'absolute',
    top: 9,
    right: 10,
    width: 9,
    height: 9,
    borderRadius: 5,
    backgroundColor: colors.red2,
  },
  welcome: { gap: RfH(6) },
});
