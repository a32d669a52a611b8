import { useEffect, useState } from 'react';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';
import { CustomTextInput, type CustomTextInputProps } from '../entries/CustomTextInput';
import { Icon } from '../pictures/Icon';
import { type ListItem, titleOf } from './ChoiceList';
import { OnSelectModal, type OnSelectModalProps } from './OnSelectModal';

export interface PickFieldProps
  extends Pick<
      CustomTextInputProps,
      'label' | 'placeholder' | 'value' | 'error' | 'caption' | 'style' | 'boxStyle' | 'right'
    >,
    Pick<OnSelectModalProps, 'selectKey' | 'searchShow'> {
  data?: readonly ListItem[];
  /** Title of the list. */
  topLabelText?: string;
  onChangeHandler?: (pick: any) => void;
  /** In place of the list. */
  onPress?: () => void;
  disabled?: boolean;
  /** Opens and closes the list from outside; `onClose` tells when it was closed here. */
  open?: boolean;
  onClose?: () => void;
}

/** A field whose value is picked from a list. */
export function PickField({
  data,
  selectKey,
  searchShow,
  topLabelText,
  onChangeHandler,
  onPress,
  disabled = false,
  open = false,
  onClose,
  ...field
}: PickFieldProps) {
  const chosen = data?.find(({ title, translationKey }) =>
    [title, translationKey && localize(translationKey)].includes(field.value),
  );
  const [picking, setPicking] = useState(open);
  useEffect(() => setPicking(open), [open]);
  return (
    <>
      <CustomTextInput
        right={<Icon name="chevron-down" size={20} color={tones.quiet} />}
        {...field}
        value={chosen && field.value ? titleOf(chosen) : field.value}
        editable={!disabled}
        onPress={onPress ?? (() => setPicking(true))}
      />
      <OnSelectModal
        modalVisible={picking}
        modalTitle={topLabelText || field.label || field.placeholder || localize('common.select')}
        list={data}
        selectKey={selectKey}
        searchShow={searchShow}
        selectedValue={chosen?.title}
        onSelect={onChangeHandler}
        closeModal={() => {
          setPicking(false);
          onClose?.();
        }}
      />
    </>
  );
}
