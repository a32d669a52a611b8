import { StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { userLogout } from '@/foundation/app/calls';
import { navigate } from '@/foundation/navigation';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';

const UNTIL_SIGNED_OUT = 1000;

/** For those who find out late that they signed in with the wrong address. */
export function AnotherEmail() {
  const [signOut, isSigningOut] = useCall(userLogout, { quiet: true });
  async function leave() {
    await signOut();
    setTimeout(() => navigate('Login'), UNTIL_SIGNED_OUT);
  }
  return (
    <Touch onPress={leave} disabled={isSigningOut} style={styles.link}>
      <CustomText {...type.link}>{localize('onBoarding.loginWithAnotherEmail')}</CustomText>
    </Touch>
  );
}

const styles = StyleSheet.create({ link: { alignSelf: 'center', minHeight: 44, justifyContent: 'center' } });
