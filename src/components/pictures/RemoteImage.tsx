import { Image, type ImageContentFit } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/foundation/theme';
import { described, type ImageValue, sourceOf } from './Picture';

interface RemoteImageProps {
  uri?: ImageValue;
  /** Taken, and not needed: `uri` tells it by itself. */
  isStaticImage?: boolean;
  desiredWidth?: number;
  /** Until the picture's own height is known, or for good without `getDesiredHeight`. */
  desiredHeight?: number;
  getDesiredHeight?: boolean;
  resizeType?: ImageContentFit;
  imageStyle?: StyleProp<ViewStyle>;
  /** Stands behind `children`. */
  isBackGroundImage?: boolean;
  children?: ReactNode;
  placeHolderSection?: ReactNode;
  alt?: string;
}

/** A picture of a given width, as high as its shape asks for. */
export function RemoteImage({
  uri,
  desiredWidth = 0,
  desiredHeight = 0,
  getDesiredHeight = true,
  resizeType = 'contain',
  imageStyle,
  isBackGroundImage = false,
  children,
  placeHolderSection,
  alt,
}: RemoteImageProps) {
  const [shape, setShape] = useState<{ of: ImageValue; ratio: number }>();
  const measured = getDesiredHeight && shape && shape.of === uri ? desiredWidth / shape.ratio : 0;
  const height = measured || desiredHeight;
  const source = sourceOf(uri);
  const waiting = !source || !height || !desiredWidth;
  const picture = source && (
    <Image
      source={source}
      contentFit={resizeType}
      {...described(alt)}
      onLoad={({ source: { width, height: high } }) => width && high && setShape({ of: uri, ratio: width / high })}
      style={
        waiting
          ? { position: 'absolute', width: desiredWidth, height: desiredWidth, opacity: 0 } // Android loads nothing into an empty box
          : [StyleSheet.absoluteFill, imageStyle as object]
      }
    />
  );
  if (waiting) {
    return (
      <View>
        {picture}
        {placeHolderSection && !height ? (
          placeHolderSection
        ) : (
          <View style={[styles.disc, { width: desiredWidth, height, borderRadius: desiredWidth / 2 }]} />
        )}
      </View>
    );
  }
  return (
    <View style={[{ width: desiredWidth, height }, imageStyle]}>
      {picture}
      {isBackGroundImage && children}
    </View>
  );
}

const styles = StyleSheet.create({ disc: { backgroundColor: colors.whiteSmoke } });
