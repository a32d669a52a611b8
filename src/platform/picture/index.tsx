import { Image } from 'expo-image';
import { use } from 'react';
import { Image as PlainImage, Platform } from 'react-native';
import { IsCaptured } from '@/platform/capture/Captured';
import type { PictureProps } from './types';

/** A photo; our own drawings come by number. */
const isPhoto = (source: PictureProps['source']) => typeof source === 'object';

export const Picture = (props: PictureProps) =>
  use(IsCaptured) && Platform.OS === 'android' && isPhoto(props.source) ? (
    <Drawable {...props} />
  ) : (
    <Image {...props} />
  );

/** The other one hands photos to Android's graphics chip, from where none can be drawn into a file. */
const Drawable = ({ source, contentFit, onLoad, onError, ...props }: PictureProps) => (
  <PlainImage
    {...(props as object)}
    source={source as { uri: string }}
    resizeMode={contentFit === 'cover' ? 'cover' : 'contain'}
    fadeDuration={0}
    onLoad={({ nativeEvent }) => onLoad?.(nativeEvent)}
    onError={() => onError?.()}
  />
);
