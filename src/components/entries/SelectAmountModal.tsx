import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { localize } from '@/foundation/texts';
import { SelectionBar, type UnitEntry } from '../choices/SelectionBar';
import type { ModalSheetProps } from '../dialogs/ModalSheet';
import { filterAmount, toNumber } from './amounts';
import { AmountInput, EntryFoot, EntrySheet } from './EntrySheet';

interface SelectAmountModalProps extends ModalSheetProps {
  /** The amount as typed for decimals, a number for whole ones. */
  saveClicked?: (answer: { amount: string | number; type?: string }) => void;
  modalSelectList?: readonly UnitEntry[];
  selectedAmount?: number | string | null;
  selectedType?: string;
  valType?: 'int' | 'float';
  errorText?: string;
  /** Asks for the unit alone. */
  isChangeUnit?: boolean;
  hideSelectionBar?: boolean;
  /** The unit still shows beside the amount. */
  hideSelctionBarOnly?: boolean;
  selectionBarWrapper?: StyleProp<ViewStyle>;
}

/** An amount with its unit. */
export const SelectAmountModal = ({ modalVisible, modalTitle = '', closeModal, ...entry }: SelectAmountModalProps) => (
  <EntrySheet modalVisible={modalVisible} modalTitle={modalTitle} closeModal={closeModal}>
    <Entry key={`${entry.selectedAmount} ${entry.selectedType}`} {...entry} />
  </EntrySheet>
);

function Entry({
  saveClicked,
  modalSelectList = [],
  selectedAmount,
  selectedType,
  valType = 'int',
  errorText,
  isChangeUnit = false,
  hideSelectionBar = false,
  hideSelctionBarOnly = false,
  selectionBarWrapper,
}: SelectAmountModalProps) {
  const [amount, setAmount] = useState(selectedAmount ? String(selectedAmount) : '');
  const [unit, setUnit] = useState(
    selectedType ? modalSelectList.find(({ title }) => title === selectedType) : modalSelectList[0],
  );
  const [tried, setTried] = useState(false);
  const decimals = valType === 'float';
  const missing = !isChangeUnit && toNumber({ first: amount, second: '' }) === undefined;

  function save() {
    setTried(true);
    if (missing) return;
    saveClicked?.({ amount: decimals || !amount ? amount : Number(amount), type: unit?.title ?? selectedType });
  }

  return (
    <>
      {!hideSelectionBar && !hideSelctionBarOnly && (
        <SelectionBar
          titleList={modalSelectList}
          selectedTab={unit?.id}
          onPress={(id) => setUnit(modalSelectList.find((entry) => entry.id === id))}
          containerStyle={selectionBarWrapper}
        />
      )}
      {!isChangeUnit && (
        <AmountInput
          autoFocus
          inputMode={decimals ? 'decimal' : 'numeric'}
          placeholder="--.--"
          maxLength={10}
          value={amount}
          onChangeText={(text) => setAmount(filterAmount(text, { decimals }) ?? amount)}
          onSubmitEditing={save}
          aria-label={localize('label.amount')}
          unit={hideSelectionBar ? undefined : unit?.title}
        />
      )}
      <EntryFoot
        error={tried && missing ? errorText || localize('error.plzProvideAmtUsed') : undefined}
        onSave={save}
      />
    </>
  );
}
