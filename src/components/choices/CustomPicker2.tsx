import { memo } from 'react';
import { PickField, type PickFieldProps } from './PickField';

interface CustomPicker2Props extends Omit<PickFieldProps, 'open' | 'onClose' | 'selectKey'> {
  openWrapperModal?: boolean;
  /** With it, the caller closes the list by itself. */
  closeModal?: () => void;
  marginTop?: number;
}

/** Hands over the title of the chosen item. */
export const CustomPicker2 = memo(function CustomPicker2({
  openWrapperModal,
  closeModal,
  placeholder,
  marginTop = 16,
  ...field
}: CustomPicker2Props) {
  return (
    <PickField {...field} label={placeholder} open={openWrapperModal} onClose={closeModal} style={{ marginTop }} />
  );
});
