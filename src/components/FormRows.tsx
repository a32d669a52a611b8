import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { Card } from './Card';
import { CustomText, type } from './CustomText';
import { Icon } from './Icon';
import { Touch } from './Touch';

export interface FormRow {
  key: string;
  label: string;
  value?: string;
  placeholder?: string;
  /** Something other than a text on the right: a switch, a colour, chips. */
  control?: ReactNode;
  /** Below the row: chips of several values, an inline field. */
  below?: ReactNode;
  required?: boolean;
  error?: string;
  onPress?: () => void;
  disabled?: boolean;
}

/** The card of a form: what is asked on the left, the answer on the right, a press to change it. */
export function FormRows({ rows, style }: { rows: FormRow[]; style?: StyleProp<ViewStyle> }) {
  return (
    <Card style={[styles.card, style]}>
      {rows.map((row, index) => (
        <Fragment key={row.key}>
          {index > 0 && <View style={styles.separator} />}
          <Row {...row} />
        </Fragment>
      ))}
    </Card>
  );
}

function Row({ label, value, placeholder, control, below, required, error, onPress, disabled }: FormRow) {
  const line = (
    <>
      <CustomText {...type.body} color={error ? tones.danger : tones.quiet} style={styles.label}>
        {label}
        {required && (
          <CustomText {...type.body} color={tones.danger}>
            {' *'}
          </CustomText>
        )}
      </CustomText>
      {control ?? (
        <CustomText
          {...(value ? type.value : type.body)}
          color={value ? (onPress ? colors.primary : colors.secondary) : tones.quiet}
          style={styles.value}
        >
          {value || placeholder}
        </CustomText>
      )}
      {onPress && !value && !control && <Icon name="chevron-right" size={18} color={tones.faint} />}
    </>
  );
  return (
    <View style={styles.block}>
      {onPress ? (
        <Touch
          style={styles.row}
          onPress={onPress}
          disabled={disabled}
          label={control ? label : [label, value || placeholder].filter(Boolean).join(', ')}
        >
          {line}
        </Touch>
      ) : (
        <View style={styles.row}>{line}</View>
      )}
      {below}
      {!!error && (
        <CustomText {...type.caption} color={tones.danger} role="alert" style={styles.error}>
          {error}
        </CustomText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: RfH(4) },
  separator: { height: 1, backgroundColor: tones.separator },
  block: { paddingVertical: RfH(2) },
  row: { minHeight: RfH(48), flexDirection: 'row', alignItems: 'center', gap: RfW(10), paddingVertical: RfH(6) },
  label: { flexShrink: 1, flexGrow: 1 },
  value: { textAlign: 'right', flexShrink: 1, maxWidth: '62%' },
  error: { marginBottom: RfH(8) },
});
