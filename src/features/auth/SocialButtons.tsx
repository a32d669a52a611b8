import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomImage } from '@/components/pictures/CustomImage';
import { crashReporterRecordError } from '@/foundation/analytics';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { appleSignIn } from '@/platform/appleSignIn';
import type { AppleAccount } from '@/platform/appleSignIn/types';
import { googleSignIn } from '@/platform/googleSignIn';
import type { GoogleAccount } from '@/platform/googleSignIn/account';
import { makeSocialLogin, signUpSource } from './calls';
import type { useFinishSignIn } from './useFinishSignIn';

interface SocialButtonsProps {
  onTokens: ReturnType<typeof useFinishSignIn>['signInWith'] | ReturnType<typeof useFinishSignIn>['proveWith'];
  /** Says itself why this one won't do. */
  mayUseGoogle?: (account: GoogleAccount) => boolean;
  /** The app learns who has just signed in: nobody starts a second time meanwhile. */
  isFinishing: boolean;
  /** Side by side, with the provider's name alone. */
  row?: boolean;
}

/** The sign-ins of others: Google where it is set up, Apple on its own phones. */
export function SocialButtons({ onTokens, mayUseGoogle = () => true, isFinishing, row = false }: SocialButtonsProps) {
  const [signIn, signingIn] = useCall(makeSocialLogin, { quiet: true });
  const { dialog, showRefusal, showError } = useErrorDialog();

  async function send(account: GoogleAccount | AppleAccount) {
    const signedIn = await signIn({ data: { ...account, ...signUpSource() } });
    if (signedIn.ok) onTokens(signedIn.data);
    else showRefusal(signedIn, () => send(account));
  }

  async function withGoogle() {
    try {
      const account = await googleSignIn.signIn();
      if (account && mayUseGoogle(account)) await send(account);
    } catch (error) {
      crashReporterRecordError(error);
      showError('auth.googleFailed');
    }
  }

  async function withApple() {
    const account = await appleSignIn.signIn();
    if (account) await send(account);
  }

  const isShort = row && googleSignIn.isSupported && appleSignIn.isSupported;
  const button = (provider: 'google' | 'apple', longTitle: string, onPress: () => void) => (
    <RoundedButton
      look="outline"
      title={localize(isShort ? `auth.${provider}` : longTitle)}
      label={localize(longTitle)}
      left={<CustomImage image={images[provider]} width={RfH(20)} />}
      disabled={signingIn || isFinishing}
      onPress={onPress}
      style={row && styles.share}
    />
  );
  if (!googleSignIn.isSupported && !appleSignIn.isSupported) return null;
  return (
    <View style={row ? styles.row : styles.column}>
      {googleSignIn.isSupported && button('google', 'auth.continuewithGoogle', withGoogle)}
      {appleSignIn.isSupported && button('apple', 'auth.continueWithApple', withApple)}
      {dialog}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: RfW(12) },
  column: { gap: RfH(12) },
  share: { flex: 1 },
});
