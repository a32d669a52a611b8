import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@/foundation/theme';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { useZoom } from './useZoom';

interface ZoomImageProps {
  image: ImageValue;
  /** What the picture shows. */
  label?: string;
  onSwipe?: (distance: number, released: boolean) => void;
  /** False for a page that isn't the one on the screen. */
  active?: boolean;
  children?: ReactNode;
}

/** A picture that fills its parent and can be looked at closely. */
export function ZoomImage({ image, label, children, ...rules }: ZoomImageProps) {
  const [frame, setFrame] = useState({ width: SCREEN_WIDTH, height: SCREEN_HEIGHT });
  const { view, handlers, moved } = useZoom({ ...rules, frame, picture: frame });
  return (
    <View
      ref={view}
      {...handlers}
      onLayout={({ nativeEvent: { layout } }) => setFrame({ width: layout.width, height: layout.height })}
      style={[styles.frame, ownGestures]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, moved]}>
        <CustomImage image={image} {...frame} alt={label} spinner />
      </Animated.View>
      {children}
    </View>
  );
}

/** Keeps a browser from scrolling or enlarging the page instead. */
export const ownGestures = { touchAction: 'none', userSelect: 'none', cursor: 'grab' } as object;

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
