import { NOTES_LENGTH } from '@contract/codes';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { PhoneField } from '@/components/entries/PhoneField';
import type { FormState } from '@/components/entries/useForm';
import { localize } from '@/foundation/texts';

/** How a doctor or a clinic is reached, and what else there is to know. */
export const ContactFields = ({ form }: { form: Pick<FormState<'phone' | 'email' | 'notes'>, 'field' | 'set'> }) => (
  <>
    <PhoneField {...form.field('phone', 'email')} label={localize('common.phoneNumber')} />
    <CustomTextInput
      {...form.field('email', 'notes')}
      onChangeText={(text) => form.set('email', text.trim())}
      label={localize('auth.emailAddress')}
      keyboardType="email-address"
      autoCapitalize="none"
    />
    <CustomTextInput {...form.field('notes')} label={localize('common.notes')} maxLength={NOTES_LENGTH} multiline />
  </>
);
