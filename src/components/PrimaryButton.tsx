import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Button } from './Button';
import { type ImageValue, Picture } from './Picture';
import { Icon, type IconFamily } from './VectorIcon';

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

/** Takes the press, so that it doesn't reach the button around it. */
export const OwnTarget = ({ onPress, children }: { onPress?: () => void; children: ReactNode }) => (
  <Pressable role="none" tabIndex={-1} hitSlop={8} onPress={() => onPress?.()}>
    {children}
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
      (!!leftIcon || !!leftImage) && (
        <OwnTarget onPress={onPressLeftIconOrImage}>
          {!!leftIcon && (
            <Icon
              name={leftIcon}
              iconFamily={iconFamily}
              color={iconColor ?? (transparent ? colors.primary : colors.white)}
            />
          )}
          {!!leftImage && <Picture image={leftImage} width={leftImageWidth} height={leftImageHeight} />}
        </OwnTarget>
      )
    }
    right={!!rightImage && <Picture image={rightImage} width={rightImageWidth} height={rightImageHeight} />}
  />
);

const styles = StyleSheet.create({
  floating: { position: 'absolute', left: RfW(16), right: RfW(16), bottom: RfH(30), zIndex: 9 },
});
