import { StyleSheet, View } from 'react-native';
import { colors, RfW, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';

interface StepperProps {
  title: string;
  onStep: (by: 1 | -1) => void;
  back?: boolean;
  forward?: boolean;
  /** Names of the arrows. */
  names: [back: string, forward: string];
  onPress?: () => void;
  open?: boolean;
}

/** A title between two arrows: the month of a calendar, the day of a log. */
export const Stepper = ({ title, onStep, back = true, forward = true, names, onPress, open }: StepperProps) => {
  const arrow = (by: 1 | -1, name: string, allowed: boolean) => (
    <Touch label={name} disabled={!allowed} onPress={() => onStep(by)} style={[styles.arrow, !allowed && styles.off]}>
      <Icon name={by < 0 ? 'chevron-left' : 'chevron-right'} size={20} color={colors.primary} />
    </Touch>
  );
  return (
    <View style={styles.row}>
      {arrow(-1, names[0], back)}
      <Touch onPress={onPress} disabled={!onPress} aria-expanded={open} style={styles.title}>
        <CustomText {...type.value} style={styles.words}>
          {title}
        </CustomText>
        {onPress && <Icon name={open ? 'chevron-up' : 'chevron-down'} size={18} color={tones.quiet} />}
      </Touch>
      {arrow(1, names[1], forward)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: RfW(8) },
  arrow: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  words: { flexShrink: 1, textAlign: 'center' },
  off: { opacity: 0.3 },
});
