import { StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Icon } from '../pictures/Icon';
import { CustomText } from '../words/CustomText';

interface CounterProps {
  /** What is counted. */
  name: string;
  value: number;
  min?: number;
  step?: number;
  onChange: (value: number) => void;
}

const MAX = 10;

/** How many of something: a press more or less. */
export function Counter({ name, value, min = 1, step = 1, onChange }: CounterProps) {
  const button = (by: 1 | -1) => {
    const next = value + by * step;
    const isEnd = next < min || next > MAX;
    return (
      <Touch
        label={localize(by < 0 ? 'amount.less' : 'amount.more', { name })}
        disabled={isEnd}
        onPress={() => onChange(next)}
        style={[styles.button, isEnd && styles.off]}
      >
        <Icon name={by < 0 ? 'minus' : 'plus'} size={20} color={colors.primary} />
      </Touch>
    );
  };
  return (
    <View style={styles.row}>
      {button(-1)}
      <CustomText
        fontSize={responsiveFontSize(18)}
        fontFamily={fonts.fontSemibold}
        color={colors.secondary}
        aria-live="polite"
        style={styles.value}
      >
        {value}
      </CustomText>
      {button(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(6) },
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.tint,
  },
  off: { opacity: 0.45 },
  value: { minWidth: RfW(28), textAlign: 'center', fontVariant: ['tabular-nums'] },
});
