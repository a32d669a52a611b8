import type { User } from '@contract/account';
import type { Address } from '@contract/types';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Question } from '@/components/choices/Question';
import { CustomDatePicker } from '@/components/dates/CustomDatePicker';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { filterName } from '@/components/entries/filterText';
import { PhoneField } from '@/components/entries/PhoneField';
import { MenuCard } from '@/components/layout/MenuCard';
import { useParams, useStack } from '@/components/navigation';
import { FormPage } from '@/features/forms/FormPage';
import { usePageForm } from '@/features/forms/usePageForm';
import { editOnBoardingProfile } from '@/features/onboarding/calls';
import { OwnPhoto } from '@/features/onboarding/OwnPhoto';
import { setUser } from '@/foundation/app/routines';
import { userSelector } from '@/foundation/app/selectors';
import { genderParentList } from '@/foundation/config';
import { formatDate } from '@/foundation/dates';
import { getUserFormattedAddress } from '@/foundation/helpers';
import { phoneProblem } from '@/foundation/phone';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { AddUserAddress } from './AddUserAddress';

const valuesOf = ({ gender, firstName, lastName, dob, phoneNumber, bio }: User) => ({
  firstName,
  lastName: lastName ?? '',
  gender: gender ?? '',
  dob: dob ?? '',
  phoneNumber: phoneNumber ?? '',
  bio: bio ?? '',
});

/** Who the user is: to the family, to the people who write to them, and on bills. */
export default function EditProfileScreen() {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const [store] = useCall(editOnBoardingProfile, { quiet: true });
  const form = usePageForm({
    subject: ['profile'],
    title: 'profile.edit',
    record: {},
    initial: valuesOf(user),
    problemsOf: ({ firstName, gender, dob, phoneNumber }) => ({
      firstName: firstName.trim() ? undefined : 'user.provideFirstName',
      gender: gender ? undefined : 'validation.pleaseProvideGender',
      dob: dob ? undefined : 'user.provideDob',
      phoneNumber: phoneProblem(phoneNumber),
    }),
  });
  const { values } = form;
  const gender = form.field('gender');

  const nameField = (name: 'firstName' | 'lastName', next: 'lastName' | 'phoneNumber') => ({
    ...form.field(name, next),
    onChangeText: (text: string) => form.set(name, filterName(text, values[name])),
  });

  function save() {
    const data = { ...values, ralation: user.relation, email: user.email };
    form.send(
      () => store({ userId: user.id, data }),
      (saved) => {
        dispatch(setUser(saved));
        form.leaving.leave();
      },
    );
  }
  return (
    <FormPage title={localize('profile.edit')} saveTitle={localize('profile.save')} onSave={save} form={form}>
      <OwnPhoto size={100} />
      <CustomTextInput {...nameField('firstName', 'lastName')} label={localize('user.firstName')} maxLength={100} />
      <CustomTextInput {...nameField('lastName', 'phoneNumber')} label={localize('user.lastName')} maxLength={100} />
      <Question
        label={localize('onBoarding.womanOrMan')}
        items={genderParentList.map(({ value, translationKey }) => ({ value, title: localize(translationKey) }))}
        value={gender.value}
        onSelect={(value) => form.set('gender', value)}
        error={gender.error}
        refKey={gender.refKey}
      />
      <CustomDatePicker
        label={localize('user.Dob')}
        value={values.dob}
        onChange={(date) => form.set('dob', formatDate(date, 'YYYY-MM-DD'))}
        minimumDate={new Date(1930, 1, 1)}
        maximumDate={new Date()}
        error={form.field('dob').error}
      />
      <CustomTextInput
        label={localize('auth.emailAddress')}
        value={user.email}
        editable={false}
        hint={localize('profile.emailStays')}
      />
      <PhoneField {...form.field('phoneNumber', 'bio')} label={localize('user.phone_Optional')} />
      <CustomTextInput {...form.field('bio')} label={localize('user.bio')} multiline maxLength={2000} />
      <Addresses user={user} />
    </FormPage>
  );
}

function Addresses({ user: { homeAddress, billingAddress } }: { user: User }) {
  const { goesOn } = useParams<'EditProfile'>();
  const [open, setOpen] = useState(goesOn);
  const row = (kind: 'home' | 'billing', title: string, address?: Address) => ({
    title: localize(title),
    category: address?.line1 ? getUserFormattedAddress(address) : localize('profile.noAddress'),
    iconName: kind === 'home' ? ('home' as const) : ('credit-card' as const),
    onPress: () => setOpen(kind),
  });
  const { setParams } = useStack();
  function close() {
    setOpen(undefined);
    setParams({ goesOn: undefined }); // nor does a reload open it again
  }
  return (
    <>
      <MenuCard
        title={localize('user.addresses')}
        items={[row('home', 'profile.home', homeAddress), row('billing', 'user.billing', billingAddress)]}
      />
      <AddUserAddress visible={open === 'home'} onClose={close} />
      <AddUserAddress visible={open === 'billing'} onClose={close} addBillingAddress />
    </>
  );
}
