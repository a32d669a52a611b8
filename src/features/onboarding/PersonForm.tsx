import { StyleSheet, View } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { PhoneNumberInput } from '@/components/entries/PhoneNumberInput';
import { useSpot } from '@/components/layout/useSpot';
import { CustomText, type } from '@/components/words/CustomText';
import { EmailField } from '@/features/auth/EmailField';
import { genderParentList } from '@/foundation/config';
import { BabyRelationEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { RfH, tones } from '@/foundation/theme';
import type { PersonFormState } from './usePersonForm';

const { MOTHER, FATHER, GUARDIAN, CAREGIVER } = BabyRelationEnum;
export const RELATIONS = [MOTHER, FATHER, GUARDIAN, CAREGIVER];

interface QuestionProps {
  form: PersonFormState;
  name: 'relation' | 'gender';
  label: string;
  options: { value: string; translationKey: string }[];
  locked?: boolean;
}

function Question({ form, name, label, options, locked }: QuestionProps) {
  const { value: chosen, error, refKey } = form.field(name);
  const spot = useSpot(refKey);
  return (
    <View ref={spot} style={styles.question}>
      <CustomText {...type.quiet} color={error ? tones.danger : tones.quiet}>
        {label}
      </CustomText>
      <Choices
        label={label}
        items={options.map(({ value, translationKey }) => ({
          value,
          title: localize(translationKey),
          disabled: locked,
        }))}
        isOn={(value) => value === chosen}
        onPress={(value) => form.set(name, value)}
      />
      {!!error && (
        <CustomText {...type.caption} color={tones.danger} role="alert">
          {error}
        </CustomText>
      )}
    </View>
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
      <Question
        form={form}
        name="relation"
        label={localize('onBoarding.relationToBaby')}
        options={RELATIONS.map((value) => ({ value, translationKey: `baby.relation.${value}` }))}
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
    <Question
      form={form}
      name="gender"
      label={localize('onBoarding.womanOrMan')}
      options={genderParentList}
      locked={locked.gender}
    />
    <EmailField {...form.field('email', 'phone')} autoComplete="email" editable={!locked.name} />
    <PhoneNumberInput
      refKey="person-phone"
      label={localize('auth.mobileNumber')}
      defaultValue={form.values.phone}
      defaultCode={form.country}
      inputValue={(number) => form.set('phone', number)}
      phoneIsValid={form.setPhoneValid}
      onChangeCountry={(country) =>
        form.setCallingCode('cca2' in country ? country.callingCode[0]! : country.calling_code)
      }
      error={form.field('phone').error}
      editable={!locked.phone}
    />
  </>
);

const styles = StyleSheet.create({
  question: { gap: RfH(8) },
});
