import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { moveTo, useReducedMotion } from '@/components/motion';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { alertBox } from '@/foundation/helpers';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { biometrics } from '@/platform/biometrics';

const { IS_BIOMETRIC_ENABLE } = LOCAL_STORAGE_DATA_KEY;

export const isUnlockOn = () => !!getFromStorage(IS_BIOMETRIC_ENABLE);

/** An alert that was read. */
const told = (title: string, message: string) =>
  new Promise<void>((done) => {
    alertBox(title && localize(title), localize(message), {
      positiveText: localize('common.ok'),
      onPositiveClick: done,
      cancelable: false,
    });
  });

const BREATH = 1600;

/** A ring that slowly grows and shrinks around what it holds. */
function Breathing({ children }: { children: ReactNode }) {
  const isStill = useReducedMotion();
  const [size] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (isStill) return;
    const breath = Animated.loop(Animated.sequence([moveTo(size, 1.25, BREATH), moveTo(size, 1, BREATH)]));
    breath.start();
    return () => breath.stop();
  }, [isStill]);
  return (
    <View style={styles.art}>
      <Animated.View style={[styles.ring, { transform: [{ scale: size }] }]} />
      {children}
    </View>
  );
}

interface BiometricProps {
  visible: boolean;
  isFace: boolean;
  onEnable: () => void;
  onLater: () => void;
}

/** Offers to open the app by face or finger from now on. */
const Biometric = ({ visible, isFace, onEnable, onLater }: BiometricProps) => {
  const title = localize(isFace ? 'auth.enableFaceID' : 'auth.enableBiometric');
  return (
    <Sheet at="full" visible={visible} closes={{ back: false, outside: false }} scrolls={false} label={title}>
      <View style={styles.middle}>
        <Breathing>
          <Icon name={isFace ? 'scan-face' : 'fingerprint'} size={64} color={colors.primary} strokeWidth={1.4} />
        </Breathing>
        <CustomText {...type.page} role="heading" aria-level={1} style={styles.text}>
          {title}
        </CustomText>
        <CustomText {...type.body} color={type.quiet.color} style={styles.text}>
          {localize(isFace ? 'auth.isFaceIdDEnable' : 'auth.thisWillAllowYouToLoginQuickly')}
        </CustomText>
        {isFace && <CustomText {...type.value}>{localize('auth.yourFaceIsYourPassword')}</CustomText>}
      </View>
      <Footer>
        <RoundedButton title={localize('auth.enableBiometric')} onPress={onEnable} />
        <RoundedButton look="outline" title={localize('auth.iWillDoItLater')} onPress={onLater} />
      </Footer>
    </Sheet>
  );
};

const SIGN_IN_TEXTS = {
  later: 'validation.youCanSetUpdFaceId',
  error: 'validation.authenticationError',
  failed: 'validation.authenticationFailed',
  failedAgain: 'validation.authenticationFailedTryAgain',
};

/** "failed" stays "failed" when unlocking was on before: then the owner is still to be recognised. */
type OfferOutcome = 'enabled' | 'later' | 'failed';

/** `const { offerUnlock, offer } = useBiometricOffer()`: draw `offer`, and `await offerUnlock()` to ask. */
export function useBiometricOffer(texts = SIGN_IN_TEXTS) {
  const [isFace, setFace] = useState(false);
  const [answer, setAnswer] = useState<{ give: (wanted: boolean) => void }>();

  /** Resolves once the user has read how it went. Without a sensor only those who ask for it hear of it. */
  async function offerUnlock({ isAskedFor = false } = {}): Promise<OfferOutcome> {
    const sensor = await biometrics.sensor().catch(() => undefined);
    if (!sensor && !isAskedFor) return 'later';
    setFace(sensor === 'face');
    const wanted = await new Promise<boolean>((give) => setAnswer({ give }));
    const recognised = wanted && (await recognise());
    setAnswer(undefined);
    if (recognised) {
      saveToStorage(IS_BIOMETRIC_ENABLE, true);
      return 'enabled';
    }
    if (!wanted) await told('', texts.later);
    else await told(texts.error, isUnlockOn() ? texts.failedAgain : texts.failed);
    return wanted ? 'failed' : 'later';
  }

  const offer = (
    <Biometric
      visible={!!answer}
      isFace={isFace}
      onEnable={() => answer?.give(true)}
      onLater={() => answer?.give(false)}
    />
  );
  return { offerUnlock, offer };
}

const recognise = (options?: { orPin: boolean }) =>
  biometrics.prompt(localize('auth.confirmFingerprint'), localize('common.cancel'), options).catch(() => false);

/** At the start of the app: the owner is recognised, or reads that they weren't. */
export async function unlock(): Promise<boolean> {
  const recognised = await recognise({ orPin: true });
  if (!recognised) await told('validation.authenticationError', 'validation.authenticationFailedTryAgain');
  return recognised;
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: RfH(10), paddingHorizontal: RfW(32) },
  art: { width: RfH(180), height: RfH(180), alignItems: 'center', justifyContent: 'center', marginBottom: RfH(12) },
  ring: {
    position: 'absolute',
    width: RfH(128),
    height: RfH(128),
    borderRadius: RfH(64),
    backgroundColor: tones.tint,
  },
  text: { textAlign: 'center' },
});
