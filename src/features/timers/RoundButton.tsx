import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { useSinglePress } from '@/components/buttons/useSinglePress';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { type TimerKind, timers } from '@/features/activities/timers';
import { colors, getColorWithOpacity, RfH, responsiveFontSize } from '@/foundation/theme';

interface RoundButtonProps {
  kind: TimerKind;
  runs: boolean;
  size: number;
  icon: IconName;
  label: string;
  /** Said in place of the label. */
  name?: string;
  onPress: () => void;
}

/** Full of the activity's colour while its time runs, with two rings around it; white while it waits. */
export function RoundButton({ kind, runs, size, icon, label, name, onPress }: RoundButtonProps) {
  const { color, ink } = timers[kind];
  const press = useSinglePress(onPress);
  const circle = (scale: number, backgroundColor: string) => ({
    width: size * scale,
    height: size * scale,
    borderRadius: (size * scale) / 2,
    backgroundColor,
  });
  const face = runs ? ink : colors.secondary;
  return (
    <View style={[styles.center, circle(1.36, getColorWithOpacity(color, runs ? 0.1 : 0.06))]}>
      <View style={[styles.center, circle(1.18, getColorWithOpacity(color, runs ? 0.14 : 0.08))]}>
        <Touch
          onPress={press}
          label={name}
          style={[styles.center, styles.button, circle(1, runs ? color : colors.white)]}
        >
          <Icon name={icon} size={size * 0.26} color={face} fill={face} />
          <CustomText {...type.section} fontSize={responsiveFontSize(size > 120 ? 19 : 15)} color={face}>
            {label}
          </CustomText>
        </Touch>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  button: { gap: RfH(4), boxShadow: '0 4px 16px rgba(48, 49, 54, 0.08)' },
});
