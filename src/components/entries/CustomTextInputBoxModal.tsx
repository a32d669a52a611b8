import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import type { ModalSheetProps } from '../dialogs/ModalSheet';
import { AmountBoxes, UnitSwitch } from './AmountBoxes';
import { fromNumber, isMissing, type PairKind } from './amounts';
import { EntryFoot, EntrySheet } from './EntrySheet';

interface CustomTextInputBoxModalProps extends ModalSheetProps {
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
  modalTitle,
  closeModal,
  ...entry
}: CustomTextInputBoxModalProps) => (
  <EntrySheet modalVisible={modalVisible} modalTitle={modalTitle} closeModal={closeModal}>
    <Entry key={JSON.stringify([entry.selectedTitle, entry.showDoubleInput])} {...entry} />
  </EntrySheet>
);

function start(amount: CustomTextInputBoxModalProps['selectedTitle'], pair: PairKind) {
  if (typeof amount !== 'object' || !amount) return fromNumber(amount, pair);
  return { first: String(amount.days ?? ''), second: String(amount.weeks ?? '') };
}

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
  const [typed, setTyped] = useState(() => start(selectedTitle, showDoubleInput));
  const save = () => (showDoubleInput ? saveClicked?.(typed.first, typed.second) : saveClicked?.(typed.first));

  return (
    <>
      {showToggleButtonSection && toggleValues.length > 1 && (
        <UnitSwitch
          units={toggleValues.map(({ key }) => key)}
          unitIndex={selectedToggleValue}
          onChange={(unitIndex) => onTogglePress?.(unitIndex)}
        />
      )}
      <AmountBoxes
        value={typed}
        onChange={setTyped}
        pair={showDoubleInput}
        unit={toggleValues[selectedToggleValue]?.key}
        secondLeads={showView1OrView2First === 2}
        decimals={valType === 'float'}
        below={[maxFirstValueToCheck, maxSecondValueToCheck]}
        onSubmitEditing={isMissing(typed) ? undefined : save}
        placeholder={placeholderText}
        maxLength={maxTextLength}
        keyboardType={keyboardType}
      />
      <EntryFoot disabled={isMissing(typed)} onSave={save} />
    </>
  );
}
