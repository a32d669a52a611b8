import type { ImageProps } from 'expo-image';

export type PictureProps = Pick<
  ImageProps,
  'source' | 'contentFit' | 'contentPosition' | 'blurRadius' | 'accessibilityLabel' | 'aria-hidden' | 'style'
> & {
  onLoadStart?: () => void;
  onLoad?: (event: { source: { width: number; height: number } }) => void;
  onError?: () => void;
};
