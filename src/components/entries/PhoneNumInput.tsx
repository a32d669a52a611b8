import { PhoneField, type PhoneFieldProps } from './PhoneField';

type PhoneNumInputProps = Omit<PhoneFieldProps, 'caption' | 'style' | 'onChangeCountry'> & { marginTop?: number };

export const PhoneNumInput = ({ marginTop = 25, ...field }: PhoneNumInputProps) => (
  <PhoneField {...field} caption="above" style={{ marginTop }} />
);
