import type { ImageContentFit } from 'expo-image';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { images } from '@/assets/images';
import { colors, getColorWithOpacity } from '@/foundation/theme';
import { TouchIf } from '../buttons/Touch';
import { CustomInitialLetterComponent } from './CustomInitialLetterComponent';
import { type ImageValue, Picture, type PictureStyle } from './Picture';

interface CustomImageProps {
  image?: ImageValue;
  placeHolderImage?: ImageValue;
  imageHeight?: number;
  imageWidth?: number;
  imageResizeMode?: ImageContentFit;
  style?: StyleProp<PictureStyle>;
  containerStyling?: StyleProp<ViewStyle>;
  tintColor?: string;
  submitFunction?: () => void;
  displayLoader?: boolean;
  activityIndicatorColor?: string;
  /** A name: its first letters replace a photo that can't be loaded. */
  initialText?: string;
  initialBgColor?: string;
  initialTextColor?: string;
  alt?: string;
}

export const CustomImage = memo(function CustomImage({
  image,
  placeHolderImage = images.noImage,
  imageHeight = 50,
  imageWidth = 50,
  imageResizeMode = 'contain',
  style,
  containerStyling,
  tintColor,
  submitFunction,
  displayLoader = true,
  activityIndicatorColor = colors.blue,
  initialText = '',
  initialBgColor = '',
  initialTextColor = '',
  alt,
}: CustomImageProps) {
  return (
    <TouchIf onPress={submitFunction} label={alt || initialText} style={containerStyling}>
      <Picture
        image={image}
        placeholder={placeHolderImage}
        width={imageWidth}
        height={imageHeight}
        fit={imageResizeMode}
        tint={tintColor}
        spinner={displayLoader}
        spinnerColor={activityIndicatorColor}
        alt={alt}
        style={style}
        fallback={
          initialText && (
            <CustomInitialLetterComponent
              firstName={initialText}
              containerStyle={[
                {
                  height: imageHeight,
                  width: imageWidth,
                  borderRadius: imageWidth / 2,
                  backgroundColor: initialBgColor || getColorWithOpacity(colors.primary, 0.05),
                },
                style,
              ]}
              customInitialLetter={{ color: initialTextColor || colors.primary }}
            />
          )
        }
      />
    </TouchIf>
  );
});
