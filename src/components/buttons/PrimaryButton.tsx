import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors, RfH, RfW } from '@/foundation/theme';
import { type ImageValue, Picture } from '../pictures/Picture';
import { Icon, type IconFamily } from '../pictures/VectorIcon';
import { Button } from './Button';

interface PrimaryButtonProps {
  title?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Presses still count while the spinner turns: pass `disabled` as well where they must not. */
  loader?: boolean;
  disabled?: boolean;
  /** Outlined. */
  transparent?: boolean;
  /** Floats over the foot of its parent. */
  bottom?: boolean;
  leftIcon?: string;
  iconFamily?: IconFamily;
  iconColor?: string;
  leftImage?: ImageValue;
  leftImageHeight?: number;
  leftImageWidth?: number;
  /** The icon and image at the left are targets of their own, apart from the button's. */
  onPressLeftIconOrImage?: () => void;
  rightImage?: ImageValue;
  rightImageHeight?: number;
  rightImageWidth?: number;
}

interface LeftTargetProps {
  icon?: string;
  iconFamily: IconFamily;
  iconColor: string;
  image?: ImageValue;
  imageWidth: number;
  imageHeight: number;
  tint?: string;
  onPress?: () => void;
}

/** The icon and image at the left of a button. They take the press, so that it doesn't reach the button. */
export const LeftTarget = ({ icon, image, onPress, ...look }: LeftTargetProps): ReactNode =>
  (!!icon || !!image) && (
    <Pressable role="none" tabIndex={-1} hitSlop={8} onPress={() => onPress?.()}>
      {!!icon && <Icon name={icon} iconFamily={look.iconFamily} color={look.iconColor} />}
      {!!image && <Picture image={image} width={look.imageWidth} height={look.imageHeight} tint={look.tint} />}
    </Pressable>
  );

export const PrimaryButton = ({
  title,
  onPress,
  style,
  titleStyle,
  loader,
  disabled,
  transparent = false,
  bottom = false,
  leftIcon,
  iconFamily = 'MaterialCommunityIcons',
  iconColor,
  leftImage,
  leftImageHeight = RfH(24),
  leftImageWidth = RfW(25),
  onPressLeftIconOrImage,
  rightImage,
  rightImageHeight = RfH(24),
  rightImageWidth = RfW(25),
}: PrimaryButtonProps) => (
  <Button
    title={title}
    onPress={onPress}
    look={transparent ? 'outline' : 'filled'}
    loader={loader}
    pressableWhileLoading
    disabled={disabled}
    titleStyle={titleStyle}
    style={[bottom && styles.floating, style]}
    left={
      <LeftTarget
        icon={leftIcon}
        iconFamily={iconFamily}
        iconColor={iconColor ?? (transparent ? colors.primary : colors.white)}
        image={leftImage}
        imageWidth={leftImageWidth}
        imageHeight={leftImageHeight}
        onPress={onPressLeftIconOrImage}
      />
    }
    right={!!rightImage && <Picture image={rightImage} width={rightImageWidth} height={rightImageHeight} />}
  />
);

const styles = StyleSheet.create({
  floating: { position: 'absolute', left: RfW(16), right: RfW(16), bottom: RfH(30), zIndex: 9 },
});
