import { StyleSheet, View } from 'react-native';
import { colors, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';

interface ToggleProps {
  label: string;
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
}

/** On or off. A press anywhere in the row that it stands in switches it. */
export const Toggle = ({ label, value = false, onValueChange, disabled }: ToggleProps) => (
  <>
    <View style={[styles.track, value && styles.on, disabled && styles.fixed]}>
      <View style={[styles.thumb, value && styles.thumbOn]} />
    </View>
    <Touch
      role="switch"
      aria-checked={value}
      label={label}
      disabled={disabled}
      onPress={() => onValueChange?.(!value)}
      style={[StyleSheet.absoluteFill, styles.row]}
    />
  </>
);

const styles = StyleSheet.create({
  row: { borderRadius: 12 },
  track: { width: 46, height: 28, borderRadius: 14, padding: 3, backgroundColor: tones.faint },
  on: { backgroundColor: colors.primary },
  fixed: { opacity: 0.5 },
  thumb: { width: 22, height: 22, borderRadius: 11, backgroundColor: colors.white },
  thumbOn: { alignSelf: 'flex-end' },
});
