import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import { colors, getColorWithOpacity, SCREEN_WIDTH } from '@/foundation/theme';
import { useReducedMotion } from '../motion';
import { Later } from './Later';

export interface PagerHandle {
  turnTo: (page: number) => void;
}

interface PagerProps {
  pages: ReactNode[];
  /** Told of the page in front, whether it was swiped or turned there. */
  onPage: (page: number) => void;
  /** Takes no swipes. */
  locked?: boolean;
  ref?: Ref<PagerHandle>;
}

/** Pages side by side, as wide as the pager. They hold nothing to press: the keyboard would find it on all of them. */
export function Pager({ pages, onPage, locked = false, ref }: PagerProps) {
  const strip = useRef<ScrollView>(null);
  const [{ width, height }, setSize] = useState<{ width: number; height?: number }>({ width: SCREEN_WIDTH });
  const [shown, setShown] = useState(0);
  const animated = !useReducedMotion();
  /** On its way to this page, which counts already: the next press leads on from there. */
  const target = useRef<number>(undefined);

  function show(page: number) {
    if (page === shown) return;
    setShown(page);
    onPage(page);
  }
  useImperativeHandle(ref, () => ({
    turnTo(page) {
      target.current = page;
      show(page);
      strip.current?.scrollTo({ x: page * width, animated });
    },
  }));

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const page = Math.round(nativeEvent.contentOffset.x / width);
    if (target.current === undefined) show(page);
    else if (target.current === page) target.current = undefined;
  }
  return (
    <ScrollView
      ref={strip}
      horizontal
      pagingEnabled
      scrollEnabled={!locked}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      onTouchStart={() => {
        target.current = undefined; // a finger holds it on its way
      }}
      onLayout={({ nativeEvent: { layout } }) => layout.width && setSize(layout)}
      style={styles.fill}
    >
      {pages.map((page, at) => (
        <View key={at} style={{ width, height }} aria-hidden={at !== shown}>
          {at > 1 ? <Later>{page}</Later> : page}
        </View>
      ))}
    </ScrollView>
  );
}

interface PageDotsProps {
  count: number;
  page: number;
  color?: string;
}

export const PageDots = ({ count, page, color = colors.primary }: PageDotsProps) => (
  <View style={styles.dots} aria-hidden>
    {Array.from({ length: count }, (_, at) => (
      <View key={at} style={[styles.dot, { backgroundColor: getColorWithOpacity(color, at === page ? 1 : 0.2) }]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1, outlineWidth: 0 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 14, height: 4, borderRadius: 2 },
});
