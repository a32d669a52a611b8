import { NOTES_LENGTH } from '@contract/codes';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { PhoneField } from '@/components/entries/PhoneField';
import type { FormState } from '@/components/entries/useForm';
import { localize } from '@/foundation/texts';

interface ContactFieldsProps<Name extends string> {
  form: Pick<FormState<Name>, 'field' | 'set'>;
  /** What the form calls them. */
  names: [phone: Name, email: Name, notes: Name];
}

/** How a doctor or a clinic is reached, and what else there is to know. */
export const ContactFields = <Name extends string>({
  form,
  names: [phone, email, notes],
}: ContactFieldsProps<Name>) => (
  <>
    <PhoneField {...form.field(phone, email)} label={localize('common.phoneNumber')} />
    <CustomTextInput
      {...form.field(email, notes)}
      onChangeText={(text) => form.set(email, text.trim())}
      label={localize('auth.emailAddress')}
      keyboardType="email-address"
      autoCapitalize="none"
    />
    <CustomTextInput {...form.field(notes)} label={localize('common.notes')} maxLength={NOTES_LENGTH} multiline />
  </>
);
