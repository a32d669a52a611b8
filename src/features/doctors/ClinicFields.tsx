import type { FacilityInput } from '@contract/doctors';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import type { FormState } from '@/components/entries/useForm';
import { localize } from '@/foundation/texts';

export const noClinic = { clinicName: '', street: '', city: '', postalCode: '' };
type ClinicValues = typeof noClinic;

export const clinicProblems = ({ clinicName }: ClinicValues) => ({
  clinicName: clinicName.trim() ? undefined : 'validation.pleaseProvideClinicHospitalName',
});

export const clinicFrom = ({ clinicName, street, city, postalCode }: ClinicValues): FacilityInput => ({
  ...{ name: clinicName.trim(), phoneNumber: '', email: '', notes: '' },
  address: { line1: street, line2: '', city, country: '', postalCode, landmark: '' },
});

/** Where a doctor works. */
export const ClinicFields = ({ form }: { form: Pick<FormState<keyof ClinicValues>, 'field'> }) => (
  <>
    <CustomTextInput
      {...form.field('clinicName', 'street')}
      label={localize('appointment.clinicHospitalName')}
      autoCapitalize="words"
    />
    <CustomTextInput {...form.field('street', 'city')} label={localize('appointment.street')} autoComplete="off" />
    <CustomTextInput
      {...form.field('city', 'postalCode')}
      label={localize('appointment.city')}
      autoCapitalize="words"
    />
    <CustomTextInput {...form.field('postalCode')} label={localize('appointment.postalCode')} />
  </>
);
