import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { RfH, RfW } from '@/foundation/theme';

/** Choices that scroll, on a page or in a sheet. */
export const ChoicesPage = ({ children }: { children: ReactNode }) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.content}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: RfW(16), paddingTop: 4, paddingBottom: RfH(28), gap: RfH(22) },
});
