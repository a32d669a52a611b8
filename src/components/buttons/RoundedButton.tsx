import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { type ImageValue, Picture } from '../pictures/Picture';
import { Button } from './Button';

interface RoundedButtonProps {
  title?: string;
  /** Not called while `loader` is set. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  loader?: boolean;
  disabled?: boolean;
  /** In place of the dimming of a disabled button: something finished shows in full. */
  opacity?: number;
  titleStyle?: StyleProp<TextStyle>;
  /** Outlined. */
  transparent?: boolean;
  /** A bar fixed to the foot of the parent. */
  bottom?: boolean;
  /** On timer screens the bar stands in the flow. */
  isShowStartTimerText?: boolean;
  bottomStyle?: StyleProp<ViewStyle>;
  mainContainerStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  /** A control to the left, in the same row. */
  leftSideButton?: ReactNode;
  leftSideSectionStyle?: StyleProp<ViewStyle>;
  leftImage?: ImageValue;
  leftImageHeight?: number;
  leftImageWidth?: number;
  rightImage?: ImageValue;
  iconHeight?: number;
  iconWidth?: number;
}

/** The save bar of forms. */
export function RoundedButton({
  title,
  onPress,
  style,
  loader,
  disabled,
  opacity,
  titleStyle,
  transparent = false,
  bottom = false,
  isShowStartTimerText = false,
  bottomStyle,
  mainContainerStyle,
  buttonContainerStyle,
  leftSideButton,
  leftSideSectionStyle,
  leftImage,
  leftImageHeight = RfH(16),
  leftImageWidth = RfW(16),
  rightImage,
  iconHeight = RfH(20),
  iconWidth = RfW(20),
}: RoundedButtonProps) {
  const face = (
    <Button
      title={title}
      onPress={onPress}
      loader={loader}
      disabled={disabled}
      look={transparent ? 'outline' : 'filled'}
      titleStyle={titleStyle}
      left={!loader && !!leftImage && <Picture image={leftImage} width={leftImageWidth} height={leftImageHeight} />}
      right={!loader && !!rightImage && <Picture image={rightImage} width={iconWidth} height={iconHeight} />}
      style={[buttonContainerStyle, !!leftSideButton && styles.beside, !!opacity && { opacity }, style]}
    />
  );
  const fixed = bottom && !isShowStartTimerText;
  return (
    <View style={[fixed && styles.fixed, fixed || isShowStartTimerText ? bottomStyle : mainContainerStyle]}>
      {leftSideButton ? (
        <View style={[styles.row, leftSideSectionStyle]}>
          {leftSideButton}
          {face}
        </View>
      ) : (
        face
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fixed: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 9,
    backgroundColor: colors.white,
    borderTopWidth: 1,
    borderTopColor: tones.separator,
    paddingHorizontal: RfW(16),
    paddingTop: RfH(10),
    paddingBottom: RfH(18),
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: RfW(12) },
  beside: { width: '60%' },
});
