import { localize } from '@/foundation/texts';
import { PickField } from './PickField';

interface CustomSelectProps {
  label?: string;
  isOptional?: boolean;
  /** The first entry, whose value is "". */
  placeholder?: string;
  data?: readonly { label: string; value: any }[];
  value?: any;
  onChangeHandler?: (value: any) => void;
  editable?: boolean;
  error?: string;
}

/** Hands over the value of the chosen entry. */
export function CustomSelect({
  label = '',
  isOptional = false,
  placeholder = localize('common.select'),
  data = [],
  value = '',
  onChangeHandler,
  editable = true,
  error,
}: CustomSelectProps) {
  const entries = [{ label: placeholder, value: '' }, ...data];
  return (
    <PickField
      caption="above"
      label={isOptional ? `${label} ${localize('common.optional')}` : label}
      placeholder={placeholder}
      value={data.find((entry) => entry.value === value)?.label}
      data={entries.map((entry) => ({ title: entry.label, value: entry.value }))}
      selectKey="value"
      onChangeHandler={(entry) => onChangeHandler?.(entry.value)}
      disabled={!editable}
      style={{ marginTop: 16 }}
      error={error}
    />
  );
}
