import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, RfH } from '@/foundation/theme';

/** The buttons below what a sheet asks. On a phone that lies on its side they stay in sight, and the rest scrolls. */
export const SheetEnd = ({ children, style }: { children: ReactNode; style?: ViewStyle }) => (
  <View style={[styles.end, style]}>{children}</View>
);

const styles = StyleSheet.create({
  end: {
    paddingVertical: RfH(6),
    backgroundColor: colors.white,
    ...(Platform.OS === 'web' && ({ position: 'sticky', bottom: 0, zIndex: 1 } as unknown as ViewStyle)),
  },
});
