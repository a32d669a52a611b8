import { PhoneField, type PhoneFieldProps } from './PhoneField';

interface PhoneNumberInputNewProps extends Omit<PhoneFieldProps, 'caption' | 'style'> {
  /** The label stands above the box, not inside. */
  showLabelOnly?: boolean;
  marginTop?: number;
}

export const PhoneNumberInputNew = ({ showLabelOnly = false, marginTop = 15, ...field }: PhoneNumberInputNewProps) => (
  <PhoneField {...field} caption={showLabelOnly ? 'above' : 'inside'} style={{ marginTop }} />
);
