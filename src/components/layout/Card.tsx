import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, RfH, RfW, tones } from '@/foundation/theme';

/** White, softly edged: what belongs together. */
export const Card = ({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.white,
    borderRadius: RfH(16),
    borderWidth: 1,
    borderColor: tones.edge,
    padding: RfW(16),
  },
});
