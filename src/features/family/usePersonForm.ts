import type { User } from '@contract/account';
import { GENDER, type Gender, RELATION as Relations } from '@contract/codes';
import { useFields } from '@/components/entries/useForm';
import { emailProblem } from '@/features/auth/rules';
import { type KeptFormOptions, useKeptForm } from '@/features/forms/useKeptForm';
import { phoneProblem } from '@/foundation/phone';

type Person = Partial<Pick<User, 'firstName' | 'lastName' | 'gender' | 'email' | 'phoneNumber' | 'relation'>>;
export type PersonValues = ReturnType<typeof personValues>;
export type PersonFormState = Pick<ReturnType<typeof usePersonForm<PersonValues>>, 'field' | 'setRelation'>;

/** Mothers and fathers need not say whether they are women or men. */
export const genderOf = (relation: string): Gender | '' =>
  relation === Relations.MOTHER ? GENDER.FEMALE : relation === Relations.FATHER ? GENDER.MALE : '';

export const personValues = ({ firstName = '', lastName = '', gender, email, phoneNumber, relation }: Person) => ({
  relation: (relation ?? '') as string,
  firstName: `${firstName} ${lastName}`.trim(),
  gender: (gender ?? '') as string,
  email: email ?? '',
  phone: (phoneNumber ?? '') as string,
});

/**
 * Somebody who cares for a baby: the user, or a person who gets access. Whoever has an account already says there
 * whether they are a woman or a man.
 */
export function usePersonForm<Values extends PersonValues>(options: KeptFormOptions<Values>, hasAccount = false) {
  const form = useKeptForm(options);
  const { relation, firstName, gender, email, phone } = form.values;
  const set = (changes: Partial<PersonValues>) => form.set(changes as Partial<Values>);
  const fields = useFields('person', { relation, firstName, gender, email, phone }, set, (values) => ({
    relation: values.relation ? undefined : 'validation.pleaseProvideRelation',
    firstName: values.firstName.trim() ? undefined : 'validation.provideFullName',
    gender: values.gender || hasAccount ? undefined : 'validation.pleaseProvideGender',
    email: emailProblem(values.email),
    phone: values.phone ? phoneProblem(values.phone) : 'validation.providePhoneNumber',
  }));
  return {
    ...fields,
    ...form,
    setRelation(chosen: string) {
      const known = genderOf(relation) ? options.initial.gender : gender;
      set({ relation: chosen, gender: genderOf(chosen) || known });
    },
  };
}
