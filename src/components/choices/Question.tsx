import { StyleSheet, View } from 'react-native';
import { RfH, tones } from '@/foundation/theme';
import { useSpot } from '../layout/useSpot';
import { CustomText, type } from '../words/CustomText';
import { type Choice, Choices } from './Choices';

interface QuestionProps<Value> {
  label: string;
  items: readonly Choice<Value>[];
  value?: Value;
  onSelect: (value: Value) => void;
  error?: string;
  /** `focusField` goes there by it. */
  refKey?: string;
}

/** One of a handful, as a field of a form. */
export function Question<Value extends string | number | boolean>({
  label,
  items,
  value,
  onSelect,
  error,
  refKey,
}: QuestionProps<Value>) {
  const spot = useSpot(refKey);
  return (
    <View ref={spot} style={styles.question}>
      <CustomText {...type.quiet} color={error ? tones.danger : tones.quiet}>
        {label}
      </CustomText>
      <Choices label={label} items={items} isOn={(item) => item === value} onPress={onSelect} />
      {!!error && (
        <CustomText {...type.caption} color={tones.danger} role="alert">
          {error}
        </CustomText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ question: { gap: RfH(8) } });
