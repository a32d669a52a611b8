import { CustomTextInput, type CustomTextInputProps } from '@/components/entries/CustomTextInput';
import { localize } from '@/foundation/texts';

interface EmailFieldProps extends CustomTextInputProps {
  onChangeText: (text: string) => void;
}

export const EmailField = ({ onChangeText, ...field }: EmailFieldProps) => (
  <CustomTextInput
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
