import type { FacilityInput } from '@contract/doctors';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import type { FormState } from '@/components/entries/useForm';
import { emailProblem } from '@/features/auth/rules';
import { phoneProblem } from '@/foundation/phone';
import { localize } from '@/foundation/texts';
import { ContactFields } from './ContactFields';

export const noClinic = {
  clinicName: '',
  street: '',
  area: '',
  city: '',
  postalCode: '',
  landmark: '',
  clinicPhone: '',
  clinicEmail: '',
  clinicNotes: '',
};
type ClinicValues = typeof noClinic;

export const clinicProblems = ({ clinicName, clinicPhone, clinicEmail }: ClinicValues) => ({
  clinicName: clinicName.trim() ? undefined : 'validation.pleaseProvideClinicHospitalName',
  clinicPhone: phoneProblem(clinicPhone),
  clinicEmail: clinicEmail ? emailProblem(clinicEmail) : undefined,
});

export const clinicFrom = (values: ClinicValues): FacilityInput => ({
  name: values.clinicName.trim(),
  phoneNumber: values.clinicPhone,
  email: values.clinicEmail,
  notes: values.clinicNotes,
  address: {
    ...{ line1: values.street, line2: values.area, city: values.city },
    ...{ country: '', postalCode: values.postalCode, landmark: values.landmark },
  },
});

/** Where a doctor works. */
export const ClinicFields = ({ form }: { form: Pick<FormState<keyof ClinicValues>, 'field' | 'set'> }) => (
  <>
    <CustomTextInput
      {...form.field('clinicName', 'street')}
      label={localize('appointment.clinicHospitalName')}
      autoCapitalize="words"
    />
    <CustomTextInput {...form.field('street', 'area')} label={localize('appointment.street')} autoComplete="off" />
    <CustomTextInput {...form.field('area', 'city')} label={localize('label.addressLine2')} autoComplete="off" />
    <CustomTextInput
      {...form.field('city', 'postalCode')}
      label={localize('appointment.city')}
      autoCapitalize="words"
    />
    <CustomTextInput {...form.field('postalCode', 'landmark')} label={localize('appointment.postalCode')} />
    <CustomTextInput {...form.field('landmark', 'clinicPhone')} label={localize('label.landmark')} />
    <ContactFields form={form} names={['clinicPhone', 'clinicEmail', 'clinicNotes']} />
  </>
);
