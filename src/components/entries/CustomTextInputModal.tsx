import { useState } from 'react';
import { localize } from '@/foundation/texts';
import { RoundedButton } from '../buttons/RoundedButton';
import type { ModalSheetProps } from '../dialogs/ModalSheet';
import { CustomTextInput } from './CustomTextInput';
import { EntryFoot, EntrySheet } from './EntrySheet';

interface CustomTextInputModalProps extends ModalSheetProps {
  saveClicked?: (answer: { title: string }) => void;
  selectedTitle?: string | null;
  errorText?: string;
  label?: string;
  placeholderText?: string;
  maxTextLength?: number;
  leftButtonText?: string;
  rightButtonText?: string;
  /** Offers a way out beside the cross. */
  onPressCancel?: () => void;
}

/** A short text. */
export const CustomTextInputModal = ({
  modalVisible,
  modalTitle = 'Modal_Title_Text',
  closeModal,
  ...entry
}: CustomTextInputModalProps) => (
  <EntrySheet modalVisible={modalVisible} modalTitle={modalTitle} closeModal={closeModal}>
    <Entry key={entry.selectedTitle} label={localize(modalTitle)} {...entry} />
  </EntrySheet>
);

function Entry({
  saveClicked,
  selectedTitle,
  errorText,
  label,
  placeholderText,
  maxTextLength = 40,
  leftButtonText = localize('common.cancel'),
  rightButtonText = localize('common.save'),
  onPressCancel,
}: CustomTextInputModalProps) {
  const [title, setTitle] = useState(selectedTitle ?? '');
  const [tried, setTried] = useState(false);

  function save() {
    setTried(true);
    if (title) saveClicked?.({ title });
  }

  return (
    <>
      <CustomTextInput
        autoFocus
        label={label}
        placeholder={placeholderText}
        maxLength={maxTextLength}
        value={title}
        onChangeText={setTitle}
        onSubmitEditing={save}
        hint={`${title.length}/${maxTextLength}`}
        error={tried && !title ? errorText || localize('label.plzProvideTitle') : undefined}
      />
      <EntryFoot title={rightButtonText} onSave={save} />
      {onPressCancel && (
        <RoundedButton
          look="text"
          title={leftButtonText}
          onPress={() => {
            setTitle('');
            onPressCancel();
          }}
        />
      )}
    </>
  );
}
