import { Image } from 'expo-image';
import { use } from 'react';
import { Image as PlainImage, Platform } from 'react-native';
import { IsCaptured } from '@/platform/capture/Captured';
import type { PictureProps } from './types';

export const Picture = (props: PictureProps) =>
  use(IsCaptured) && Platform.OS === 'android' ? <Drawable {...props} /> : <Image {...props} />;

/** The other one hands its pictures to Android's graphics chip, from where none can be drawn into a file. */
const Drawable = ({ source, contentFit, onLoad, onError, ...props }: PictureProps) => (
  <PlainImage
    {...(props as object)}
    source={source as number}
    resizeMode={contentFit === 'cover' ? 'cover' : 'contain'}
    fadeDuration={0}
    onLoad={({ nativeEvent }) => onLoad?.(nativeEvent)}
    onError={() => onError?.()}
  />
);
