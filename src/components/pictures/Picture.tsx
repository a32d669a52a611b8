import { Image, type ImageContentFit, type ImageProps } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getImageSource } from '@/foundation/helpers';
import { colors } from '@/foundation/theme';

export type ImageValue = number | string | { uri: string } | null | undefined;

/** As the image view takes it; nothing for an empty value. */
export const sourceOf = (image: ImageValue) => (image ? (getImageSource(image) as ImageProps['source']) : undefined);

export const getIconImageStyle = (height: number, width: number, backgroundColor?: string) =>
  ({ height, width, backgroundColor, resizeMode: 'contain' }) as const;

/** For those who can't see a picture. One without a text is decoration, and passed over. */
export const described = (alt?: string) => ({
  accessible: !!alt,
  accessibilityLabel: alt ?? '', // browsers get this one, not "alt"
  accessibilityElementsHidden: !alt,
  'aria-hidden': !alt,
});

const isRemote = (image: ImageValue) => typeof image === 'string' && /^https?:/.test(image);
const keyOf = (image: ImageValue) => (typeof image === 'object' ? image?.uri : image);

export type PictureStyle = ViewStyle & { tintColor?: string };

interface PictureProps {
  image: ImageValue;
  /** Shown when there is no image or it can't be loaded. */
  placeholder?: ImageValue;
  /** Drawn in place of a picture that failed. */
  fallback?: ReactNode;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  fit?: ImageContentFit;
  tint?: string;
  spinner?: boolean;
  spinnerColor?: string;
  /** What the picture shows, for those who can't see it; decoration needs none. */
  alt?: string;
  /** A size or tint in it wins. */
  style?: StyleProp<PictureStyle>;
}

export function Picture({
  image,
  placeholder,
  fallback,
  width = 50,
  height = width,
  fit = 'contain',
  tint,
  spinner = false,
  spinnerColor = colors.primary,
  alt,
  style,
}: PictureProps) {
  const key = keyOf(image);
  const [state, setState] = useState<{ of?: unknown; is: 'loading' | 'failed' | 'ready' }>({ is: 'ready' });
  const is = state.of === key ? state.is : 'ready';
  const set = (next: typeof is) => setState({ of: key, is: next });
  const { tintColor = tint, ...box } = StyleSheet.flatten(style) ?? {};
  const source = sourceOf(image);
  const failed = is === 'failed' || !source;
  if (failed && source && fallback) return <>{fallback}</>;
  return (
    <View style={[{ width, height, overflow: 'hidden' }, box]}>
      <Image
        source={failed ? sourceOf(placeholder) : source}
        contentFit={fit}
        tintColor={tintColor}
        {...described(alt)}
        onLoadStart={() => isRemote(image) && !failed && set('loading')}
        onLoad={() => is === 'loading' && set('ready')}
        onError={() => !failed && set('failed')}
        style={styles.fill}
      />
      {spinner && is === 'loading' && (
        <ActivityIndicator aria-hidden color={spinnerColor} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
