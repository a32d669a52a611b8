import { BANNER_SCREEN, FAQ_MODULE, BANNER_PLACEMENT as Placement } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { AccordianListView } from '@/components/layout/AccordianListView';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { getFaqList } from '@/features/helpCentre/calls';
import { NotificationActionPopup } from '@/features/notifications/NotificationActionPopup';
import { FaqSubModules } from '@/foundation/config';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { useInvitation } from './useInvitation';

const SCREEN = BANNER_SCREEN.REFER_A_FRIEND;
const QUESTIONS = { data: { module: FAQ_MODULE.SUBSCRIPTION, subModule: FaqSubModules.REFERRAL } };

/** An invitation to the app, with the user's own code in it. */
export default function ReferAFriendScreen() {
  const { invite, isBusy, dialog } = useInvitation();
  const { data } = useQuery(getFaqList, QUESTIONS);
  return (
    <Screen
      header={<CustomHeader titleText={localize('user.referAFriend')} />}
      footer={
        <RoundedButton
          title={localize('profile.shareInviteLink')}
          left={!isBusy && <Icon name="share" size={20} color={colors.white} />}
          loader={isBusy}
          onPress={invite}
        />
      }
    >
      <View style={styles.top}>
        <CustomImage image={images.referAFriend} width={RfH(180)} />
        <CustomText {...type.section} style={styles.center}>
          {localize('profile.referTitle')}
        </CustomText>
        <CustomText {...type.quiet} style={styles.center}>
          {localize('profile.referText')}
        </CustomText>
      </View>
      <BannerComponent screen_name={SCREEN} section={Placement.TOP} />
      <AccordianListView data={data?.results} />
      <NotificationActionPopup isUsedForTriggerPopup screenName={SCREEN} />
      {dialog}
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: RfH(8), padding: RfW(20), borderRadius: RfH(18), backgroundColor: tones.tint },
  center: { textAlign: 'center' },
});
