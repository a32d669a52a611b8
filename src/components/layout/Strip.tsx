import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { RfW } from '@/foundation/theme';

/** Cards side by side, up to the edges of the screen. */
export const Strip = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={styles.bleed}
    contentContainerStyle={styles.strip}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  bleed: { marginHorizontal: -RfW(16) },
  strip: { paddingHorizontal: RfW(16), gap: RfW(10) },
});
