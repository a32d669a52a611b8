import { RELATION } from '@contract/codes';
import { Question } from '@/components/choices/Question';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { PhoneField } from '@/components/entries/PhoneField';
import { EmailField } from '@/features/auth/EmailField';
import { genderParentList } from '@/foundation/config';
import { localize } from '@/foundation/texts';
import type { PersonFormState } from './usePersonForm';

const { MOTHER, FATHER, GUARDIAN, CAREGIVER } = RELATION;
export const RELATIONS = [MOTHER, FATHER, GUARDIAN, CAREGIVER];

interface AskedProps {
  form: PersonFormState;
  name: 'relation' | 'gender';
  label: string;
  options: { value: string; translationKey: string }[];
  locked?: boolean;
  onSelect?: (value: string) => void;
}

function Asked({ form, name, label, options, locked, onSelect }: AskedProps) {
  const { value, error, refKey, onChangeText } = form.field(name);
  return (
    <Question
      {...{ label, value, error, refKey }}
      items={options.map(({ value, translationKey }) => ({ value, title: localize(translationKey), disabled: locked }))}
      onSelect={onSelect ?? onChangeText}
    />
  );
}

interface PersonFormProps {
  form: PersonFormState;
  /** Left out where it was asked before. */
  hasRelation?: boolean;
  /** What the person has told about themselves is not for others to change. */
  locked?: { name?: boolean; gender?: boolean; phone?: boolean };
}

/** Who somebody is, and what they are to the baby. */
export const PersonForm = ({ form, hasRelation = true, locked = {} }: PersonFormProps) => (
  <>
    {hasRelation && (
      <Asked
        form={form}
        name="relation"
        label={localize('onBoarding.relationToBaby')}
        options={RELATIONS.map((value) => ({ value, translationKey: `baby.relation.${value}` }))}
        onSelect={locked.gender ? undefined : form.setRelation}
      />
    )}
    <CustomTextInput
      {...form.field('firstName', 'email')}
      label={localize('onBoarding.fullName')}
      autoCapitalize="words"
      autoComplete="name"
      maxLength={100}
      editable={!locked.name}
    />
    {(!locked.gender || !!form.field('gender').value) && (
      <Asked
        form={form}
        name="gender"
        label={localize('onBoarding.womanOrMan')}
        options={genderParentList}
        locked={locked.gender}
      />
    )}
    <EmailField {...form.field('email', 'phone')} autoComplete="email" editable={!locked.name} />
    <PhoneField {...form.field('phone')} label={localize('auth.mobileNumber')} editable={!locked.phone} />
  </>
);
