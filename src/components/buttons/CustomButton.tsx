import type { StyleProp, ViewStyle } from 'react-native';
import { colors, responsiveFontSize } from '@/foundation/theme';
import { Button } from './Button';

interface CustomButtonProps {
  title?: string;
  onPress?: () => void;
  fontSize?: number;
  textColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Takes no press; the look stays. */
  isDisable?: boolean;
}

/** A plain button whose colours its owner chooses: pairs in dialogs and reminder cards. */
export const CustomButton = ({
  title,
  onPress,
  fontSize = responsiveFontSize(14),
  textColor = colors.white,
  style,
  isDisable = false,
}: CustomButtonProps) => (
  <Button
    title={title}
    onPress={onPress}
    disabled={isDisable}
    titleStyle={{ fontSize, color: textColor }}
    style={[isDisable && { opacity: 1 }, style]}
  />
);
