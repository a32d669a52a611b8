import type { Facility } from '@contract/doctors';
import { useEffect, useState } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { PhoneField } from '@/components/entries/PhoneField';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams, useStack } from '@/components/navigation';
import { LeavingQuestion } from '@/features/activityLog/LeavingQuestion';
import { emailProblem } from '@/features/auth/rules';
import { phoneProblem } from '@/foundation/phone';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { ClinicFields, clinicFrom, clinicProblems, noClinic } from './ClinicFields';
import { submitnewHospitalityLocation, submitnewLocation } from './calls';
import { DoctorRow } from './DoctorRow';
import { expertiseText } from './doctor';
import { useDoctorForm } from './useDoctorForm';

const empty = { ...noClinic, phone: '', email: '', notes: '' };

/** Another place where one of the family's doctors works. */
export default function AddEditClinic() {
  const { selectedDoctor: doctor } = useParams<'APPOINTMENTS_ADDCLINIC'>();
  const navigation = useStack();
  const [stored, setStored] = useState<Facility>();
  const [store, isStoring] = useCall(submitnewHospitalityLocation, { quiet: true });
  const [link, isLinking] = useCall(submitnewLocation, { quiet: true });
  const errors = useErrorDialog();
  const { form, leaving, saved, isSaved } = useDoctorForm(`clinic,${doctor?.id}`, empty, (values) => ({
    ...clinicProblems(values),
    phone: phoneProblem(values.phone),
    email: values.email ? emailProblem(values.email) : undefined,
  }));
  useEffect(() => {
    if (isSaved || !doctor) navigation.goBack();
  }, [isSaved]);

  /** The clinic is stored once, also when its link to the doctor fails at first. */
  async function save() {
    if (!doctor || (!stored && !form.submit())) return;
    let clinic = stored;
    if (!clinic) {
      const { phone: phoneNumber, email, notes } = form.values;
      const refId = doctor.isSystemDefined ? doctor.refId : undefined;
      const answer = await store({ data: { ...clinicFrom(form.values), phoneNumber, email, notes, refId } });
      if (!answer.ok) return answer.superseded ? undefined : errors.showRefusal(answer.error, save);
      clinic = answer.data;
      setStored(clinic);
    }
    const answer = await link({ doctorId: doctor.id, data: { healthcareFacility: { id: clinic.id }, timing: [] } });
    if (!answer.ok) return answer.superseded ? undefined : errors.showRefusal(answer.error, save);
    showToast({ text1: localize('success.clinicAddedSuccessfully'), text2: clinic.name });
    saved();
  }

  return (
    <Screen
      header={<CustomHeader titleText={localize('appointment.addClinic')} />}
      footer={
        <RoundedButton title={localize('appointment.saveClinic')} loader={isStoring || isLinking} onPress={save} />
      }
    >
      {doctor && <DoctorRow doctor={doctor} note={expertiseText(doctor.areaOfExpertise)} />}
      <ClinicFields form={form} />
      <PhoneField {...form.field('phone', 'email')} label={localize('common.phoneNumber')} />
      <CustomTextInput
        {...form.field('email', 'notes')}
        onChangeText={(text) => form.set('email', text.trim())}
        label={localize('auth.emailAddress')}
        keyboardType="email-address"
        autoCapitalize="none"
      />
      <CustomTextInput {...form.field('notes')} label={localize('common.notes')} multiline />
      <LeavingQuestion leaving={leaving} />
      {errors.dialog}
    </Screen>
  );
}
