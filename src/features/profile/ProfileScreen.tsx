import { BANNER_SCREEN, CONTACT_SOURCE, BANNER_PLACEMENT as Placement } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { MenuCard } from '@/components/layout/MenuCard';
import type { MenuListProps } from '@/components/layout/MenuListComponent';
import { Screen } from '@/components/layout/Screen';
import { CustomImage } from '@/components/pictures/CustomImage';
import type { IconName } from '@/components/pictures/Icon';
import { shareAppMessage } from '@/components/shareAppMessage';
import { catchError } from '@/components/waiting/catchError';
import { CustomText, type } from '@/components/words/CustomText';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { NotificationActionPopup } from '@/features/notifications/NotificationActionPopup';
import { OwnPhoto } from '@/features/onboarding/OwnPhoto';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { userSelector } from '@/foundation/app/selectors';
import { APP_REVIEW_URL, BUILD_NUMBER, isAndroid } from '@/foundation/config';
import { openExternalUrl, publicPage } from '@/foundation/files';
import { type Given, navigate, type RouteName } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { appVersion } from '@/platform/deviceInfo';
import { deviceRecord } from '@/platform/deviceInfo/record';
import { Leaving } from './Leaving';
import { ReferAFriendCard } from './ReferAFriendCard';
import { Security } from './Security';

const SCREEN = BANNER_SCREEN.USER_PROFILE;
/** Android before that asks for notifications on its own. */
const LAST_ANDROID_WITHOUT = 13;

const row = (title: string, iconName: IconName, onPress: () => void): MenuListProps => ({
  title: localize(title),
  iconName,
  onPress,
});
const link = <Name extends RouteName>(title: string, iconName: IconName, route: Name, ...params: Given<Name>) =>
  row(title, iconName, () => navigate(route, ...params));
const page = (title: string, iconName: IconName, path: string) =>
  link(title, iconName, 'CommonWebView', { title: localize(title), uri: publicPage(path) });

const hasNotificationSettings = () =>
  !isAndroid || Number.parseFloat(deviceRecord.systemVersion) > LAST_ANDROID_WITHOUT;

function refer() {
  trackEvent(AnalyticsEvents.userProfile.item_pressed, { value: 'ReferAFriendCard' });
  navigate('ReferAFriendScreen');
}

/** The user's own corner: who they are, how the app behaves for them, and the way out. */
export default catchError(function ProfileScreen() {
  return (
    <Screen
      header={
        <CustomHeader
          titleText={localize('common.profile')}
          rightIcon="pencil"
          rightLabel={localize('common.edit')}
          onPressRight={() => navigate('EditProfile')}
        />
      }
    >
      <Myself />
      <ReferAFriendCard onPressCard={refer} />
      <MenuCard
        screen="profile"
        title={localize('profile.settingsC')}
        items={[
          ...(hasNotificationSettings() ? [link('profile.notifications', 'bell', 'Notification_settings')] : []),
          link('profile.units', 'ruler', 'DefaultUnits'),
          link('profile.accountStorage', 'archive', 'AccountStorageScreen'),
          link('profile.language', 'globe', 'ChooseLanguage'),
        ]}
      />
      <Security />
      <MenuCard
        screen="profile"
        title={localize('profile.moreC')}
        items={[
          row('profile.shareTheApp', 'share', () => shareAppMessage()),
          ...(APP_REVIEW_URL ? [row('profile.reviewApp', 'star', () => openExternalUrl(APP_REVIEW_URL!))] : []),
          link('profile.suggestAFeature', 'lightbulb', 'SupportAndFeedBack', {
            source: CONTACT_SOURCE.FEATURE_SUGGESTION,
          }),
          link('profile.helpAndSupport', 'help', 'HelpCenterHome', {
            source: CONTACT_SOURCE.FEEDBACK,
          }),
          page('profile.privacyPolicy', 'lock', '/privacy-policy'),
          page('profile.termsAndConditions', 'file-text', '/terms-of-use'),
          page('profile.aboutUs', 'info', '/about'),
        ]}
      />
      <BannerComponent screen_name={SCREEN} section={Placement.TOP} slug={BANNER_SCREEN.REFER_A_FRIEND} />
      <Leaving />
      <Version />
      <NotificationActionPopup isUsedForTriggerPopup screenName={SCREEN} />
    </Screen>
  );
});

function Myself() {
  const { displayName, relation } = useSelector(userSelector);
  return (
    <OwnPhoto size={RfH(100)}>
      <View style={styles.middle}>
        <CustomText {...type.section} role="heading" style={styles.name}>
          {displayName}
        </CustomText>
        {!!relation && <CustomText {...type.quiet}>{localize(`baby.relation.${relation}`)}</CustomText>}
      </View>
    </OwnPhoto>
  );
}

/** Browsers have no builds. */
const version = BUILD_NUMBER === '0' ? appVersion : `${appVersion} (${BUILD_NUMBER})`;

const Version = () => (
  <View style={styles.middle}>
    <CustomImage image={images.squareLogo} width={RfH(40)} />
    <CustomText {...type.caption}>{localize('user.version_device', { version })}</CustomText>
    <CustomText {...type.caption}>{localize('user.wrenfold_date', { date: new Date().getFullYear() })}</CustomText>
  </View>
);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', maxWidth: '100%', gap: RfH(2) },
  name: { textAlign: 'center' },
});
