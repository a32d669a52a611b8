import { useState } from 'react';
import { tones } from '@/foundation/theme';
import { CustomTextInput, type CustomTextInputProps } from '../entries/CustomTextInput';
import { Icon } from '../pictures/Icon';
import { type ListItem, titleOf } from './ChoiceList';
import { OnSelectModal, type OnSelectModalProps } from './OnSelectModal';

interface CustomPickerProps<Item extends ListItem>
  extends Pick<CustomTextInputProps, 'label' | 'placeholder' | 'error' | 'hint' | 'editable' | 'style'>,
    Pick<OnSelectModalProps<Item>, 'items' | 'value' | 'onSelect' | 'search'> {}

/** A field whose value is one of a list. */
export function CustomPicker<Item extends ListItem>({
  items,
  value,
  onSelect,
  search,
  ...field
}: CustomPickerProps<Item>) {
  const [isOpen, setOpen] = useState(false);
  const chosen = items?.find((item) => item.value === value);
  return (
    <>
      <CustomTextInput
        {...field}
        value={chosen && titleOf(chosen)}
        onPress={() => setOpen(true)}
        right={<Icon name="chevron-down" size={20} color={tones.quiet} />}
      />
      <OnSelectModal
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={field.label}
        {...{ items, value, onSelect, search }}
      />
    </>
  );
}
