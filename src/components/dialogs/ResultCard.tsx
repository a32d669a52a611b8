import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { animations } from '@/assets/animations';
import { colors, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import LottieView from '@/platform/lottie';
import { RoundedButton, type RoundedButtonProps } from '../buttons/RoundedButton';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Disc } from '../pictures/Disc';
import { Icon, type IconName } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { Sheet, type SheetProps } from './Sheet';

const BADGES = {
  done: { icon: 'check', color: tones.good, isFull: true },
  warning: { icon: 'alert', color: tones.warning, isFull: false },
  failed: { icon: 'x', color: colors.red, isFull: false },
  question: { icon: 'help', color: colors.primary, isFull: false },
  info: { icon: 'info', color: colors.primary, isFull: false },
} satisfies Record<string, { icon: IconName; color: string; isFull: boolean }>;

const Confetti = () => <LottieView source={animations.confetti} loop={false} style={StyleSheet.absoluteFill} />;

const RING = 88;

interface ResultPictureProps {
  badge?: keyof typeof BADGES;
  image?: ImageValue;
  animation?: object;
}

function ResultPicture({ badge, image, animation }: ResultPictureProps) {
  if (animation) return <LottieView source={animation} loop={false} style={styles.art} />;
  if (image) {
    return (
      <Disc size={RING} style={styles.ring}>
        <CustomImage image={image} width={48} />
      </Disc>
    );
  }
  if (!badge) return null;
  const { icon, color, isFull } = BADGES[badge];
  return (
    <Disc size={RING} color={getColorWithOpacity(color, 0.12)} style={styles.ring}>
      {isFull ? (
        <Disc size={60} color={color}>
          <Icon name={icon} size={26} color={colors.white} strokeWidth={2.6} />
        </Disc>
      ) : (
        <Icon name={icon} size={40} color={color} />
      )}
    </Disc>
  );
}

type ResultButton = Pick<
  RoundedButtonProps,
  'title' | 'onPress' | 'look' | 'loader' | 'disabled' | 'left' | 'right' | 'style' | 'titleStyle'
>;

interface ResultCardProps
  extends ResultPictureProps,
    Pick<SheetProps, 'visible' | 'onClose' | 'closes' | 'onGone' | 'label'> {
  title?: string;
  text?: string;
  extra?: ReactNode;
  /** The first is the one most people want. */
  buttons?: (ResultButton | false)[];
  /** Short answers stand side by side. */
  row?: boolean;
  /** Something to celebrate: confetti over the whole screen. */
  party?: boolean;
}

/** The small box that says how something went, or asks before it happens. */
export function ResultCard({
  badge,
  image,
  animation,
  title,
  text,
  extra,
  buttons = [],
  row = false,
  party = false,
  ...sheet
}: ResultCardProps) {
  const offered = buttons.filter((button) => !!button);
  return (
    <Sheet label={title || text} {...sheet} at="center" behind={party && <Confetti />}>
      <View style={styles.body}>
        <ResultPicture badge={badge} image={image} animation={animation} />
        {!!title && (
          <CustomText {...type.section} role="heading" style={styles.center}>
            {title}
          </CustomText>
        )}
        {!!text && (
          <CustomText {...type.quiet} style={styles.center}>
            {text}
          </CustomText>
        )}
        {extra}
      </View>
      {offered.length > 0 && (
        <View style={[styles.buttons, row && styles.row]}>
          {offered.map((button, index) => (
            <RoundedButton
              key={index}
              look={index ? 'text' : 'filled'}
              {...button}
              style={[row && styles.share, button.style]}
            />
          ))}
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: RfH(10), paddingTop: RfH(26) },
  center: { textAlign: 'center', maxWidth: RfW(290) },
  ring: { marginBottom: RfH(4) },
  art: { width: RfH(120), height: RfH(120) },
  buttons: { marginTop: RfH(20), gap: RfH(10) },
  row: { flexDirection: 'row', gap: RfW(10) },
  share: { flex: 1, paddingHorizontal: RfW(8) },
});
