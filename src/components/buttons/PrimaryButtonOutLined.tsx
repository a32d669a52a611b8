import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { colors, RfH, RfW } from '@/foundation/theme';
import type { ImageValue } from '../pictures/Picture';
import { Icon, type IconFamily } from '../pictures/VectorIcon';
import { Button } from './Button';
import { LeftTarget } from './PrimaryButton';

interface PrimaryButtonOutLinedProps {
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  loader?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** The title in the text's colour in place of the brand's. */
  transparent?: boolean;
  /** At the right; a plus unless it is null or empty. */
  icon?: string | null;
  iconFamily?: IconFamily;
  iconColor?: string;
  leftIcon?: string;
  leftImage?: ImageValue;
  leftImageWidth?: number;
  leftImageHeight?: number;
  tintColor?: string;
  onPressLeftIconOrImage?: () => void;
}

export const PrimaryButtonOutLined = ({
  title = '',
  onPress,
  disabled = false,
  loader = false,
  style,
  titleStyle,
  transparent = false,
  icon = 'plus',
  iconFamily = 'MaterialCommunityIcons',
  iconColor = colors.primary,
  leftIcon,
  leftImage,
  leftImageWidth = RfW(18),
  leftImageHeight = RfH(18),
  tintColor,
  onPressLeftIconOrImage,
}: PrimaryButtonOutLinedProps) => (
  <Button
    title={title}
    onPress={onPress}
    look="outline"
    disabled={disabled}
    loader={loader}
    pressableWhileLoading
    style={style}
    titleStyle={[!transparent && { color: colors.primary }, titleStyle]}
    left={
      <LeftTarget
        icon={leftIcon}
        iconFamily={iconFamily}
        iconColor={iconColor}
        image={leftImage}
        imageWidth={leftImageWidth}
        imageHeight={leftImageHeight}
        tint={tintColor}
        onPress={onPressLeftIconOrImage}
      />
    }
    right={!!icon && <Icon name={icon} iconFamily={iconFamily} color={iconColor} />}
  />
);
