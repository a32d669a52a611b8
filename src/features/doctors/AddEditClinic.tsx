import type { Doctor, Facility } from '@contract/doctors';
import { useEffect, useRef } from 'react';
import { useParams, useStack } from '@/components/navigation';
import { emailProblem } from '@/features/auth/rules';
import { FormPage } from '@/features/forms/FormPage';
import { usePageForm } from '@/features/forms/usePageForm';
import { phoneProblem } from '@/foundation/phone';
import type { Outcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { ClinicFields, clinicFrom, clinicProblems, noClinic } from './ClinicFields';
import { ContactFields } from './ContactFields';
import { submitnewHospitalityLocation, submitnewLocation } from './calls';
import { DoctorRow } from './DoctorRow';
import { expertiseText } from './doctor';

const empty = { ...noClinic, phone: '', email: '', notes: '' };

/** Another place where one of the family's doctors works. */
export default function AddEditClinic() {
  const { selectedDoctor: doctor } = useParams<'APPOINTMENTS_ADDCLINIC'>();
  const navigation = useStack();
  const stored = useRef<Facility>(undefined);
  const [store] = useCall(submitnewHospitalityLocation, { quiet: true });
  const [link] = useCall(submitnewLocation, { quiet: true });
  const form = usePageForm({
    subject: ['clinic', doctor?.id],
    title: 'appointment.clinicAndHospital',
    initial: empty,
    problemsOf: (values) => ({
      ...clinicProblems(values),
      phone: phoneProblem(values.phone),
      email: values.email ? emailProblem(values.email) : undefined,
    }),
  });
  useEffect(() => {
    if (!doctor) navigation.goBack(); // opened by its address
  }, []);

  /** The clinic is stored once, also when its link to the doctor fails at first. */
  async function addTo({ id, isSystemDefined, refId }: Doctor): Promise<Outcome> {
    const { phone: phoneNumber, email, notes } = form.values;
    if (!stored.current) {
      const clinic = { ...clinicFrom(form.values), phoneNumber, email, notes };
      const answer = await store({ data: { ...clinic, refId: isSystemDefined ? refId : undefined } });
      if (!answer.ok) return answer;
      stored.current = answer.data;
    }
    return link({ doctorId: id, data: { healthcareFacility: { id: stored.current.id }, timing: [] } });
  }
  const save = () =>
    doctor &&
    form.send(
      () => addTo(doctor),
      () => {
        showToast({ text1: localize('success.clinicAddedSuccessfully'), text2: form.values.clinicName });
        form.leaving.leave();
      },
    );

  return (
    <FormPage
      title={localize('appointment.addClinic')}
      saveTitle={localize('appointment.saveClinic')}
      onSave={save}
      form={form}
    >
      {doctor && <DoctorRow doctor={doctor} note={expertiseText(doctor.areaOfExpertise)} />}
      <ClinicFields form={form} />
      <ContactFields form={form} />
    </FormPage>
  );
}
