import type { User } from '@contract/account';
import { GENDER, type Gender, RELATION as Relations } from '@contract/codes';
import { useState } from 'react';
import { useForm } from '@/components/entries/useForm';
import { emailProblem } from '@/features/auth/rules';
import { getCountryDataByPhoneCode, getPhoneNumberWithSplit } from '@/foundation/phone';

export type Person = Partial<Pick<User, 'firstName' | 'lastName' | 'gender' | 'email' | 'phoneNumber' | 'relation'>>;
export type PersonFormState = ReturnType<typeof usePersonForm>;

/** Mothers and fathers need not say whether they are women or men. */
export const genderOf = (relation: string): Gender | '' =>
  relation === Relations.MOTHER ? GENDER.FEMALE : relation === Relations.FATHER ? GENDER.MALE : '';

export const personValues = ({ firstName = '', lastName = '', gender, email, phoneNumber, relation }: Person) => ({
  relation: relation ?? '',
  firstName: `${firstName} ${lastName}`.trim(),
  gender: gender ?? '',
  email: email ?? '',
  phone: phoneNumber ? getPhoneNumberWithSplit(phoneNumber) : '',
});

/**
 * Somebody who cares for a baby: the user, or a person who gets access. Whoever has an account already says there
 * whether they are a woman or a man.
 */
export function usePersonForm(person: Person = {}, hasAccount = false) {
  const [callingCode, setCallingCode] = useState(
    () => person.phoneNumber && getCountryDataByPhoneCode(person.phoneNumber).dial_code,
  );
  const [isPhoneValid, setPhoneValid] = useState(true);
  const form = useForm('person', personValues(person), (values) => ({
    relation: values.relation ? undefined : 'validation.pleaseProvideRelation',
    firstName: values.firstName.trim() ? undefined : 'validation.provideFullName',
    gender: values.gender || hasAccount ? undefined : 'validation.pleaseProvideGender',
    email: emailProblem(values.email),
    phone: !values.phone.trim()
      ? 'validation.providePhoneNumber'
      : isPhoneValid
        ? undefined
        : 'validation.phoneNumberIsNotValid',
  }));
  const { relation, gender } = form.values;
  const phoneNumber = `${callingCode}-${form.values.phone.replace(/\D/g, '')}`;
  return {
    ...form,
    setRelation(chosen: string) {
      const known = genderOf(relation) ? (person.gender ?? '') : gender;
      form.set('relation', chosen);
      form.set('gender', genderOf(chosen) || known);
    },
    /** As it is sent: "+91-9876543210". */
    phoneNumber,
    /** All of it, for a form that goes on from here. */
    person: { ...form.values, lastName: '', phoneNumber: form.values.phone && phoneNumber } as Person,
    /** Of the number so far; the phone field knows a better start than none. */
    country: callingCode ? getCountryDataByPhoneCode(phoneNumber).code : undefined,
    setCallingCode: (digits: string) => setCallingCode(`+${digits}`),
    setPhoneValid,
  };
}
