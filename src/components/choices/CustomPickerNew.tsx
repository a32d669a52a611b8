import { memo } from 'react';
import { localize } from '@/foundation/texts';
import { PickField, type PickFieldProps } from './PickField';

interface CustomPickerNewProps extends Omit<PickFieldProps, 'open' | 'onClose' | 'caption'> {
  marginTop?: number;
}

/** Hands over the whole item when `selectKey` is given, else its title. */
export const CustomPickerNew = memo(function CustomPickerNew({
  label,
  placeholder = localize('common.select'),
  marginTop = 16,
  ...field
}: CustomPickerNewProps) {
  const named = label
    ? ({ label, placeholder, caption: 'above' } as const)
    : { label: placeholder, placeholder: localize('common.select') };
  return <PickField {...field} {...named} style={{ marginTop }} />;
});
