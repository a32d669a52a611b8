import { type TextInputProps, View } from 'react-native';
import { RfW } from '@/foundation/theme';
import { SelectionBar } from '../choices/SelectionBar';
import { filterAmount, PAIRS, type PairKind, type UnitValue } from './amounts';
import { AmountInput } from './EntrySheet';

type Typed = Pick<UnitValue, 'first' | 'second'>;

interface AmountBoxesProps
  extends Pick<TextInputProps, 'placeholder' | 'maxLength' | 'keyboardType' | 'onSubmitEditing'> {
  value: Typed;
  onChange: (value: Typed) => void;
  /** Two boxes for a pair, one for a number alone. */
  pair?: PairKind;
  /** Under the first box. */
  unit?: string;
  /** Feet stand before inches, weeks before days. */
  secondLeads?: boolean;
  decimals?: boolean;
  /** Each box stays below its own. */
  below?: readonly [first?: number, second?: number];
  autoFocus?: boolean;
}

/** A number, or the two that make one, each with its unit. */
export function AmountBoxes({
  value,
  onChange,
  pair = '',
  unit,
  secondLeads = false,
  decimals = false,
  below = [],
  autoFocus = true,
  ...input
}: AmountBoxesProps) {
  const box = (part: keyof Typed, name: string | undefined, most: number | undefined, leads: boolean) => (
    <AmountInput
      key={part}
      unit={name}
      autoFocus={autoFocus && leads}
      value={value[part]}
      onChangeText={(text) => {
        const taken = filterAmount(text, { decimals, below: most });
        if (taken !== undefined) onChange({ ...value, [part]: taken });
      }}
      inputMode={decimals ? 'decimal' : 'numeric'}
      {...input}
    />
  );
  const boxes = [box('first', unit, below[0], !pair || !secondLeads)];
  if (pair) {
    const second = box('second', PAIRS[pair].second, below[1], secondLeads);
    if (secondLeads) boxes.unshift(second);
    else boxes.push(second);
  }
  return <View style={{ flexDirection: 'row', gap: RfW(10) }}>{boxes}</View>;
}

interface UnitSwitchProps {
  units: readonly string[];
  unitIndex: number;
  onChange: (unitIndex: number) => void;
}

export const UnitSwitch = ({ units, unitIndex, onChange }: UnitSwitchProps) => (
  <SelectionBar
    titleList={units.map((title, id) => ({ id, title }))}
    selectedTab={unitIndex}
    onPress={(id) => id !== unitIndex && onChange(id)}
  />
);
