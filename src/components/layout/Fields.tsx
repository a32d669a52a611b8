import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RfH } from '@/foundation/theme';

interface FieldsProps {
  /** The form is being sent: until the answer is there it belongs to the save, and nobody changes it. */
  isHeld: boolean;
  children: ReactNode;
}

/** The questions of a form, one below the other. */
export const Fields = ({ isHeld, children }: FieldsProps) => (
  <View style={[styles.fields, isHeld && styles.held]} aria-busy={isHeld}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  fields: { gap: RfH(14), flexGrow: 1 },
  held: { pointerEvents: 'none', opacity: 0.6 },
});
