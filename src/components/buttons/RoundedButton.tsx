import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { Loader } from '../waiting/Loader';
import { CustomText } from '../words/CustomText';
import { Touch } from './Touch';

export interface RoundedButtonProps {
  title?: string;
  onPress?: () => void;
  look?: 'filled' | 'outline' | 'text' | 'danger';
  /** Shows a spinner in the title's place, and takes no presses meanwhile. */
  loader?: boolean;
  disabled?: boolean;
  left?: ReactNode;
  right?: ReactNode;
  label?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

const INK = { filled: colors.white, outline: colors.secondary, text: colors.primary, danger: colors.red } as const;

export function RoundedButton({
  title = '',
  onPress,
  look = 'filled',
  loader = false,
  disabled = false,
  left,
  right,
  label,
  style,
  titleStyle,
}: RoundedButtonProps) {
  return (
    <Touch
      onPress={loader ? undefined : onPress}
      disabled={disabled}
      label={label ?? title}
      aria-busy={loader}
      style={[styles.face, styles[look], disabled && { opacity: 0.5 }, style]}
    >
      {left}
      {loader ? (
        <Loader color={INK[look]} aria-hidden />
      ) : (
        <CustomText
          color={INK[look]}
          fontFamily={look === 'filled' ? fonts.fontSemibold : fonts.fontMedium}
          fontSize={responsiveFontSize(16.5)}
          style={[styles.title, titleStyle]}
        >
          {title}
        </CustomText>
      )}
      {right}
    </Touch>
  );
}

/** The foot of a form: one button (or a row of them) that stays in reach of the thumb. */
export function Footer({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.footer, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  face: {
    minWidth: 44,
    minHeight: RfH(52),
    paddingHorizontal: RfW(16),
    paddingVertical: RfH(8),
    borderRadius: RfH(14),
    borderWidth: 1,
    borderColor: 'transparent',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfW(10),
  },
  filled: { backgroundColor: colors.primary },
  outline: { backgroundColor: colors.white, borderColor: tones.fieldEdge },
  text: { backgroundColor: 'transparent', minHeight: 44 },
  danger: { backgroundColor: 'transparent', borderColor: getColorWithOpacity(colors.red, 0.3) },
  title: { textAlign: 'center', flexShrink: 1 },
  footer: { paddingHorizontal: RfW(16), paddingTop: RfH(10), paddingBottom: RfH(18), gap: RfH(10) },
});
