import { type ReactNode, useEffect, useState } from 'react';
import { type Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, LETTER_SCALE, RfH, RfW } from '@/foundation/theme';

export interface HeaderBarProps {
  /** How far the content below is scrolled: the header rises above it. */
  scrollY?: Animated.Value;
  /** Of the header once it has risen. */
  backgroundColor?: string;
  cardStyle?: StyleProp<ViewStyle>;
}

function useIsScrolled(scrollY?: Animated.Value) {
  const [isScrolled, setScrolled] = useState(false);
  useEffect(() => {
    const listener = scrollY?.addListener(({ value }) => setScrolled(value > 0));
    return () => {
      if (listener) scrollY?.removeListener(listener);
    };
  }, [scrollY]);
  return isScrolled;
}

export function HeaderBar({
  scrollY,
  backgroundColor = colors.white,
  cardStyle,
  children,
}: HeaderBarProps & { children: ReactNode }) {
  const isScrolled = useIsScrolled(scrollY);
  return <View style={[styles.bar, isScrolled && [styles.risen, { backgroundColor }], cardStyle]}>{children}</View>;
}

/** Texts beside the buttons of a header, which go below when letters are large. */
export const headerTexts = { flex: 1, minWidth: 48 * LETTER_SCALE };

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: RfW(12),
    minHeight: RfH(64),
    paddingHorizontal: RfW(16),
    paddingVertical: RfH(6),
  },
  risen: { boxShadow: '0 2px 8px rgba(48, 49, 54, 0.08)' },
});
