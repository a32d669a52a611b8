import { tones } from '@/foundation/theme';
import { CustomText, type } from '../words/CustomText';
import { type Choice, Choices } from './Choices';
import { WithError } from './WithError';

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
  ...spot
}: QuestionProps<Value>) {
  return (
    <WithError {...spot}>
      <CustomText {...type.quiet} color={spot.error ? tones.danger : tones.quiet}>
        {label}
      </CustomText>
      <Choices label={label} items={items} isOn={(item) => item === value} onPress={onSelect} />
    </WithError>
  );
}
