import type { Baby } from '@contract/babies';
import { CONTACT_TYPE, type ContactType } from '@contract/codes';
import type { Contact } from '@contract/family';
import { Question } from '@/components/choices/Question';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { filterName } from '@/components/entries/filterText';
import { PhoneField } from '@/components/entries/PhoneField';
import { EMERGENCY_TYPES, PARENT_TYPES } from '@/features/babies/emergencyInfo';
import type { RecordFormProps } from '@/features/health/BabyRecordList';
import { FormSheet } from '@/features/health/FormSheet';
import { useSheetForm } from '@/features/health/useSheetForm';
import { phoneProblem } from '@/foundation/phone';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { addEditContactInfo, deleteContactInfo } from './calls';
import { type ContactValues, isTaken, toContact, typeText, valuesOf } from './contacts';

interface ContactFormProps extends RecordFormProps<Contact> {
  baby: Baby;
  /** The list that it belongs to. */
  contacts: Contact[];
}

interface Kind {
  /** Its title. */
  list: string;
  types: readonly ContactType[];
  title: string;
  question: string;
  save: string;
  /** What can't stand beside the others in the list: the keys of sentences under the fields. */
  clash: (values: ContactValues, others: Contact[], stored?: Contact) => Partial<ContactValues>;
}

const PARENT: Kind = {
  list: 'baby.parentsInfo.parentsInfo',
  types: PARENT_TYPES,
  title: 'family.parentOf',
  question: 'onBoarding.relationToBaby',
  save: 'family.saveParent',
  clash: ({ phone }, others, stored) =>
    phone !== stored?.phoneNumber && isTaken(phone, others)
      ? { phone: 'baby.parentsInfo.parentInformationWithGivenPhoneNumberIsAlreadyAdded' }
      : {},
};

const EMERGENCY: Kind = {
  list: 'baby.emergencyInformation',
  types: EMERGENCY_TYPES,
  title: 'family.contactFor',
  question: 'family.whoIsIt',
  save: 'family.saveContact',
  clash: ({ type, subType }, others) =>
    others.some((other) => other.type === type && (other.subType ?? '') === subType.trim())
      ? { type: 'constantMessages.OVERLAPPING_EMERGENCY_TYPE_MSG' }
      : {},
};

export const ParentForm = (props: ContactFormProps) => <ContactForm {...props} kind={PARENT} />;
export const EmergencyContactForm = (props: ContactFormProps) => <ContactForm {...props} kind={EMERGENCY} />;

/** Somebody who can be called about a baby. */
function ContactForm({ baby, contacts, kind, record, visible, onClose }: ContactFormProps & { kind: Kind }) {
  const [save] = useCall(addEditContactInfo, { quiet: true });
  const [remove] = useCall(deleteContactInfo);
  const patientId = baby.id;
  function numberProblem(phone: string) {
    if (!phone) return 'validation.providePhoneNumber';
    return phone === record?.phoneNumber ? undefined : phoneProblem(phone); // a stored one may stay as it is
  }
  const others = contacts.filter(({ id }) => id !== record?.id);
  const form = useSheetForm({
    baby,
    onClose,
    kind: kind.save,
    called: kind.list,
    record,
    initial: valuesOf(record),
    problemsOf: (values, isSent) => ({
      type: values.type ? undefined : 'validation.pleaseProvideType',
      subType: isOther(values) && !values.subType.trim() ? 'validation.pleaseProvideOtherType' : undefined,
      name: values.name.trim() ? undefined : 'validation.pleaseProvideName',
      phone: numberProblem(values.phone),
      ...(!isSent && kind.clash(values, others, record)),
    }),
    titleOf: ({ name }) => name,
    clash: ['type', 'constantMessages.OVERLAPPING_EMERGENCY_TYPE_MSG'],
    save: (values, stamp) => save({ patientId, editId: record?.id, data: { ...toContact(values), ...stamp } }),
    remove: record && (() => remove({ patientId, recordId: record.id })),
  });

  const typed = (name: 'subType' | 'name') => (text: string) => form.set(name, filterName(text, form.values[name]));
  const type = form.field('type');
  return (
    <FormSheet
      visible={visible}
      title={localize(kind.title, { babyName: baby.firstName })}
      saveTitle={localize(kind.save)}
      form={form}
    >
      <Question
        label={localize(kind.question)}
        items={kind.types.map((value) => ({ value, title: typeText(value) }))}
        value={type.value as ContactType}
        onSelect={(value) => form.set('type', value)}
        error={type.error}
        refKey={type.refKey}
      />
      {isOther(form.values) && (
        <CustomTextInput
          {...form.field('subType', 'name')}
          onChangeText={typed('subType')}
          label={localize('baby.parentsInfo.otherType')}
          placeholder={localize('baby.parentsInfo.enterOtherTypeHere')}
          clearable
        />
      )}
      <CustomTextInput
        {...form.field('name', 'phone')}
        onChangeText={typed('name')}
        label={localize('label.name')}
        autoCapitalize="words"
      />
      <PhoneField {...form.field('phone', 'address')} label={localize('common.phoneNumber')} />
      <CustomTextInput
        {...form.field('address')}
        label={localize('common.address')}
        maxLength={500}
        multiline
        blurOnSubmit
      />
    </FormSheet>
  );
}

const isOther = ({ type }: ContactValues) => type === CONTACT_TYPE.EMERGENCY_OTHER;
