import type { ImageContentFit } from 'expo-image';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TouchIf } from '../buttons/Touch';
import { type ImageValue, Picture, type PictureStyle } from './Picture';

interface IconWrapperProps {
  iconImage: ImageValue;
  /** A data address, such as a photo just taken; shown in place of `iconImage`. */
  base64Image?: string;
  placeHolderImage?: ImageValue;
  iconHeight?: number;
  iconWidth?: number;
  styling?: StyleProp<PictureStyle>;
  imageResizeMode?: ImageContentFit;
  tintColor?: string;
  submitFunction?: () => void;
  onHold?: () => void;
  onPressIn?: () => void;
  onLeave?: () => void;
  containerStyling?: StyleProp<ViewStyle>;
  label?: string;
}

/** A small picture that can be pressed, held and let go. */
export const IconWrapper = memo(function IconWrapper({
  iconImage,
  base64Image = '',
  placeHolderImage,
  iconHeight = 50,
  iconWidth = 50,
  styling,
  imageResizeMode = 'contain',
  tintColor,
  submitFunction,
  onHold,
  onPressIn,
  onLeave,
  containerStyling,
  label,
}: IconWrapperProps) {
  return (
    <TouchIf
      onPress={submitFunction}
      onLongPress={onHold}
      onPressIn={onPressIn}
      onPressOut={onLeave}
      label={label}
      style={containerStyling}
    >
      <Picture
        image={base64Image || iconImage}
        placeholder={placeHolderImage}
        width={iconWidth}
        height={iconHeight}
        fit={imageResizeMode}
        tint={base64Image ? undefined : tintColor}
        style={styling}
      />
    </TouchIf>
  );
});
