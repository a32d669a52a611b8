import type { ImageContentFit } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getImageSource } from '@/foundation/helpers';
import { colors, getColorWithOpacity } from '@/foundation/theme';
import { Picture } from '@/platform/picture';
import type { PictureProps } from '@/platform/picture/types';
import { Loader } from '../waiting/Loader';
import { CustomText, type } from '../words/CustomText';

export type ImageValue = number | string | { uri: string } | null | undefined;

const sourceOf = (image: ImageValue) => (image ? (getImageSource(image) as PictureProps['source']) : undefined);

/** For those who can't see a picture. One without a text is decoration, and passed over. */
export const described = (alt?: string) => ({
  accessible: !!alt,
  accessibilityLabel: alt ?? '', // browsers get this one, not "alt"
  accessibilityElementsHidden: !alt,
  'aria-hidden': !alt,
});

const isRemote = (image: ImageValue) => typeof image === 'string' && /^https?:/.test(image);
const keyOf = (image: ImageValue) => (typeof image === 'object' ? image?.uri : image);

interface CustomImageProps {
  image: ImageValue;
  /** Shown when there is no image or it can't be loaded. */
  placeholder?: ImageValue;
  /** Whose photo it is: the first letters stand in for one that can't be loaded. */
  name?: string;
  /** Of those letters. */
  color?: string;
  /** Anything else to draw in place of a picture that isn't there; null for nothing. */
  fallback?: ReactNode;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  /** In place of a height: width by height, until the picture is there and says it itself. */
  ratio?: number;
  fit?: ImageContentFit;
  /** In points, for a picture that stands behind something. */
  blur?: number;
  spinner?: boolean;
  /** What the picture shows, for those who can't see it; decoration needs none. */
  alt?: string;
  style?: StyleProp<ViewStyle>;
}

/** Every picture: our own, a photo on the phone, one from the server. */
export function CustomImage({
  image,
  placeholder,
  fallback,
  name,
  color = colors.primary,
  width = 50,
  height = width,
  ratio,
  fit = 'contain',
  blur,
  spinner = false,
  alt,
  style,
}: CustomImageProps) {
  const key = keyOf(image);
  const [state, setState] = useState<{ of?: unknown; is: 'loading' | 'failed' | 'ready' }>({ is: 'ready' });
  const [shape, setShape] = useState<{ of?: unknown; ratio: number }>();
  const is = state.of === key ? state.is : 'ready';
  const set = (next: typeof is) => setState({ of: key, is: next });
  const source = sourceOf(image);
  const failed = is === 'failed' || !source;
  const box = { width, ...(ratio ? { aspectRatio: shape?.of === key ? shape?.ratio : ratio } : { height }) };

  function loaded(picture?: { width: number; height: number }) {
    if (is === 'loading') set('ready');
    if (ratio && picture?.width && picture.height) setShape({ of: key, ratio: picture.width / picture.height });
  }

  if (failed && fallback !== undefined) return <>{fallback}</>;
  if (failed && name && (source || !placeholder))
    return <Initials name={name} color={color} width={width} style={[box, style]} />;
  return (
    <View style={[styles.frame, box, style]}>
      <Picture
        source={failed ? sourceOf(placeholder) : source}
        contentFit={fit}
        blurRadius={blur}
        {...described(alt)}
        onLoadStart={() => spinner && isRemote(image) && !failed && set('loading')}
        onLoad={(event) => loaded(event?.source)}
        onError={() => !failed && set('failed')}
        style={styles.fill}
      />
      {spinner && is === 'loading' && <Loader aria-hidden style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/** A letter with the signs that belong to it: "श्" and "रे" of श्रेया. */
const lettersOf = (word = '') => word.match(/\p{L}\p{M}*/gu) ?? [];

export function initialsOf(name: string) {
  const [first, second] = name.trim().split(/\s+/);
  return second ? [lettersOf(first)[0], lettersOf(second)[0]].join('') : lettersOf(first).slice(0, 2).join('');
}

interface InitialsProps extends Required<Pick<CustomImageProps, 'name' | 'color' | 'width'>> {
  style: StyleProp<ViewStyle>;
}

/** They stay inside of small circles, however large somebody wants letters. */
const Initials = ({ name, color, width, style }: InitialsProps) => (
  <View style={[styles.initials, style]}>
    <CustomText
      {...type.section}
      fontSize={typeof width === 'number' ? Math.min(type.section.fontSize!, width * 0.42) : type.section.fontSize}
      maxFontSizeMultiplier={1.2}
      color={color}
    >
      {initialsOf(name)}
    </CustomText>
  </View>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  initials: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getColorWithOpacity(colors.primary, 0.05),
  },
});
