import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { images } from '@/assets/images';
import { colors } from '@/foundation/theme';
import { TouchIf } from '../buttons/Touch';
import { type ImageValue, Picture } from './Picture';

interface CustomImageBackgroundProps {
  image?: ImageValue;
  placeHolderImage?: ImageValue;
  imageWidth?: number;
  imageHeight?: number;
  /** The frame. */
  styling?: StyleProp<ViewStyle>;
  /** The picture in it. */
  imageStyle?: StyleProp<ViewStyle>;
  containerStyling?: StyleProp<ViewStyle>;
  submitFunction?: () => void;
  activityIndicatorColor?: string;
  alt?: string;
  children?: ReactNode;
}

/** A picture behind its children. */
export const CustomImageBackground = ({
  image,
  placeHolderImage = images.noImage,
  imageWidth = 50,
  imageHeight = 50,
  styling,
  imageStyle,
  containerStyling,
  submitFunction,
  activityIndicatorColor = colors.blue,
  alt,
  children,
}: CustomImageBackgroundProps) => (
  <TouchIf onPress={submitFunction} label={alt} style={containerStyling}>
    <View style={[{ width: imageWidth, height: imageHeight, overflow: 'hidden' }, styling]}>
      <View style={StyleSheet.absoluteFill}>
        <Picture
          image={image}
          placeholder={placeHolderImage}
          width={imageWidth}
          height={imageHeight}
          fit="cover"
          spinner
          spinnerColor={activityIndicatorColor}
          alt={alt}
          style={imageStyle}
        />
      </View>
      {children}
    </View>
  </TouchIf>
);
