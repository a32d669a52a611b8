import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useStack } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Loader } from '@/components/waiting/Loader';
import { CustomText, type } from '@/components/words/CustomText';
import { useBanners } from '@/features/banners/useBanners';
import { getNetworkStateSelector } from '@/foundation/app/selectors';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { colors, RfH, SCREEN_WIDTH } from '@/foundation/theme';
import { entrance } from './resume';
import { useFinishSignIn } from './useFinishSignIn';

/** Where the app starts, and where a sign-out leads: finds out who is there. */
export default function SplashScreen() {
  const navigation = useStack();
  const isOnline = useSelector(getNetworkStateSelector);
  const { enter, dialogs } = useFinishSignIn();
  const [isUnreachable, setUnreachable] = useState(false);

  async function goOn() {
    setUnreachable(false);
    const ending = getFromStorage(KEY.JWT_TOKEN) ? await enter({ isStart: true }) : 'ended';
    if (ending === 'ended') navigation.replace(entrance());
    else if (ending === 'locked') navigation.replace('Login');
    else if (ending === 'unreachable') setUnreachable(true);
  }

  useBanners();
  useEffect(() => {
    goOn();
  }, []);
  useEffect(() => {
    if (isOnline && isUnreachable) goOn();
  }, [isOnline]);

  return (
    <View style={styles.page}>
      <View style={styles.middle}>
        <CustomImage image={images.logo_image} width={SCREEN_WIDTH * 0.6} height={SCREEN_WIDTH * 0.46} />
        {isUnreachable ? (
          <>
            <CustomText {...type.body} color={colors.white} role="alert" style={styles.text}>
              {localize('common.couldNotReachUs')}
            </CustomText>
            <RoundedButton look="outline" title={localize('common.tryAgain')} onPress={goOn} />
          </>
        ) : (
          <Loader color={colors.white} />
        )}
      </View>
      <CustomImage image={images.splash_footer} width={SCREEN_WIDTH} height={(SCREEN_WIDTH * 120) / 390} />
      {dialogs}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primary },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: RfH(20), padding: RfH(24) },
  text: { textAlign: 'center' },
});
