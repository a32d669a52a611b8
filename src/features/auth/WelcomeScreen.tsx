import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { images } from '@/assets/images';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { useBackKey, useStack } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, HAS_LARGE_LETTERS, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { TermsAndPrivacy } from './lines';
import { SocialButtons } from './SocialButtons';
import { useFinishSignIn } from './useFinishSignIn';

interface WelcomeProps {
  titleKey: string;
  subtitleKey: string;
  emailKey: string;
  emailRoute: 'Login' | 'SignUp';
}

/** The ways in: by e-mail, or with the account of another service. */
function Welcome({ titleKey, subtitleKey, emailKey, emailRoute }: WelcomeProps) {
  const navigation = useStack();
  const insets = useSafeAreaInsets();
  const { signInWith, isFinishing, dialogs } = useFinishSignIn();
  return (
    <LinearGradient
      colors={['#EFEDFF', colors.pageBackground]}
      locations={[0, 0.6]}
      style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}
    >
      <View style={styles.hero}>
        <CustomImage image={images.welcome_img_new} width="100%" height="100%" />
      </View>
      <View style={styles.words}>
        <CustomText {...type.page} fontSize={responsiveFontSize(30)} role="heading" aria-level={1}>
          {HAS_LARGE_LETTERS ? localize(titleKey).replace('\n', ' ') : localize(titleKey)}
        </CustomText>
        <CustomText {...type.quiet} fontSize={responsiveFontSize(16)}>
          {localize(subtitleKey)}
        </CustomText>
      </View>
      <Footer style={styles.ways}>
        <RoundedButton
          title={localize(emailKey)}
          left={<Icon name="mail" size={20} color={colors.white} />}
          onPress={() => navigation.navigate(emailRoute)}
        />
        <SocialButtons onTokens={signInWith} isFinishing={isFinishing} />
        <TermsAndPrivacy />
      </Footer>
      {dialogs}
    </LinearGradient>
  );
}

export function LandingScreen() {
  useBackKey(() => {}); // nothing lies behind the first screen
  return (
    <Welcome
      titleKey="auth.welcome"
      subtitleKey="auth.landingSubtitle"
      emailKey="auth.continueWithEmail"
      emailRoute="Login"
    />
  );
}

export const SocialSignUpScreen = () => (
  <>
    <CustomHeader titleText="" />
    <Welcome
      titleKey="auth.letsGetStarted"
      subtitleKey="auth.createAnAccountToLogin"
      emailKey="auth.signUpwithEmail"
      emailRoute="SignUp"
    />
  </>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  hero: { flex: 1, minHeight: RfH(140), margin: RfH(12), marginBottom: 0 },
  words: { paddingHorizontal: RfW(24), paddingTop: RfH(12), gap: RfH(8) },
  ways: { paddingHorizontal: RfW(20), paddingTop: RfH(28), gap: RfH(12) },
});
