/*
 * Lets the user type one amount, or two that belong together, in a sheet with an optional unit
 * switch. The wrapper supplies the sheet, while `Entry` holds the typed texts, filters each change
 * and passes them to `saveClicked` as strings. The selected unit belongs to the parent, which
 * hears of a change through `onTogglePress`.
 */
import { useState } from 'react';
import { type TextInputProps, View } from 'react-native';
import { RfW } from '@/foundation/theme';
import { filterAmount, fromNumber, isMissing, PAIRS, type PairKind } from './amounts';
import { AmountInput, EntryFoot, EntrySheet, type EntrySheetProps } from './EntrySheet';
import { SelectionBar } from './SelectionBar';

interface CustomTextInputBoxModalProps extends EntrySheetProps {
  /** The typed text, or both texts of a pair. */
  saveClicked?: (first: string, second?: string) => void;
  /** The amount in the first unit; days and weeks come apart. */
  selectedTitle?: string | number | { days?: string | number; weeks?: string | number } | null;
  valType?: 'int' | 'float';
  showDoubleInput?: PairKind;
  /** 2 puts the second field on the left. */
  showView1OrView2First?: number;
  /** Every value stays below its maximum; 0 is none. */
  maxFirstValueToCheck?: number;
  maxSecondValueToCheck?: number;
  toggleValues?: readonly { key: string }[];
  selectedToggleValue?: number;
  onTogglePress?: (unitIndex: number) => void;
  showToggleButtonSection?: boolean;
  placeholderText?: string;
  maxTextLength?: number;
  keyboardType?: TextInputProps['keyboardType'];
}

/** A number, or the two that make one: pounds and ounces, inches and feet, days and weeks. */
export const CustomTextInputBoxModal = ({
  modalVisible,
  modalTitle = 'Modal_Title_Text',
  closeModal,
  ...entry
}: CustomTextInputBoxModalProps) => (
  <EntrySheet modalVisible={modalVisible} modalTitle={modalTitle} closeModal={closeModal}>
    <Entry key={JSON.stringify([entry.selectedTitle, entry.showDoubleInput])} {...entry} />
  </EntrySheet>
);

/**
 * Gives both fields their opening text. An object is taken apart directly, so { days: 3, weeks: 12
 * } becomes first '3' and second '12', and a 0 stays '0' because only null and undefined turn into
 * an empty text. Null has the type 'object' too, hence the extra check that sends it to
 * `fromNumber`.
 */
function start(amount: CustomTextInputBoxModalProps['selectedTitle'], pair: PairKind) {
  if (typeof amount !== 'object' || !amount) return fromNumber(amount, pair);
  return { first: String(amount.days ?? ''), second: String(amount.weeks ?? '') };
}

/**
 * Its key is the serialized amount and pair kind, so a change in either mounts it afresh and drops
 * what was typed. An equal amount in a new object keeps the text, and so does a change of unit
 * alone.
 */
function Entry({
  saveClicked,
  selectedTitle,
  valType = 'int',
  showDoubleInput = '',
  showView1OrView2First = 1,
  maxFirstValueToCheck,
  maxSecondValueToCheck,
  toggleValues = [],
  selectedToggleValue = 0,
  onTogglePress,
  showToggleButtonSection = true,
  placeholderText = '0',
  maxTextLength = 40,
  keyboardType,
}: CustomTextInputBoxModalProps) {
  // Read only on mounting; later amounts arrive through the new key.
  const [typed, setTyped] = useState(() => start(selectedTitle, showDoubleInput));
  const save = () => (showDoubleInput ? saveClicked?.(typed.first, typed.second) : saveClicked?.(typed.first));

  const field = (part: 'first' | 'second', unit: string | undefined, below: number | undefined, leads: boolean) => (
    <AmountInput
      key={part}
      unit={unit}
      autoFocus={leads}
      value={typed[part]}
      onChangeText={(text) => {
        // Undefined means the text was refused: the state stays as it was, and the controlled
        // field goes on showing the former text. An empty string is not undefined and would be
        // stored.
        const taken = filterAmount(text, { decimals: valType === 'float', below });
        if (taken !== undefined) setTyped({ ...typed, [part]: taken });
      }}
      onSubmitEditing={isMissing(typed) ? undefined : save}
      placeholder={placeholderText}
      maxLength={maxTextLength}
      keyboardType={keyboardType}
      inputMode={valType === 'float' ? 'decimal' : 'numeric'}
    />
  );
  const secondLeads = showView1OrView2First === 2;
  // The switch names the unit of the first field only; the second takes its unit from `PAIRS`.
  const fields = [field('first', toggleValues[selectedToggleValue]?.key, maxFirstValueToCheck, !secondLeads)];
  if (showDoubleInput) {
    const second = field('second', PAIRS[showDoubleInput].second, maxSecondValueToCheck, secondLeads);
    // Only the position changes. With `showView1OrView2First` at 2 the row is second, first, but
    // `save` still passes first, then second.
    if (secondLeads) fields.unshift(second);
    else fields.push(second);
  }
  return (
    <>
      {showToggleButtonSection && toggleValues.length > 1 && (
        <SelectionBar
          titleList={toggleValues.map(({ key }, id) => ({ id, title: key }))}
          selectedTab={selectedToggleValue}
          onPress={(id) => id !== selectedToggleValue && onTogglePress?.(id)}
        />
      )}
      <View style={{ flexDirection: 'row', gap: RfW(10) }}>{fields}</View>
      <EntryFoot disabled={isMissing(typed)} onSave={save} />
    </>
  );
}
