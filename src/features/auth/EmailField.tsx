import { Field, type FieldProps } from '@/components/entries/Field';
import { localize } from '@/foundation/texts';

interface EmailFieldProps extends FieldProps {
  onChangeText: (text: string) => void;
}

export const EmailField = ({ onChangeText, ...field }: EmailFieldProps) => (
  <Field
    label={localize('auth.emailAddress')}
    keyboardType="email-address"
    autoComplete="username"
    textContentType="username"
    autoCapitalize="none"
    autoCorrect={false}
    spellCheck={false}
    {...field}
    onChangeText={(text) => onChangeText(text.trim().toLowerCase())}
  />
);
