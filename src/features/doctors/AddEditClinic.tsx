import type { Doctor } from '@contract/doctors';
import { useEffect } from 'react';
import { useParams, useStack } from '@/components/navigation';
import { FormPage } from '@/features/forms/FormPage';
import type { Stamp } from '@/features/forms/useKeptForm';
import { usePageForm } from '@/features/forms/usePageForm';
import type { Outcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { ClinicFields, clinicFrom, clinicProblems, noClinic } from './ClinicFields';
import { submitnewHospitalityLocation, submitnewLocation } from './calls';
import { DoctorRow } from './DoctorRow';
import { expertiseText } from './doctor';

/** Another place where one of the family's doctors works. */
export default function AddEditClinic() {
  const { selectedDoctor: doctor } = useParams<'APPOINTMENTS_ADDCLINIC'>();
  const navigation = useStack();
  const [store] = useCall(submitnewHospitalityLocation, { quiet: true });
  const [link] = useCall(submitnewLocation, { quiet: true });
  const form = usePageForm({
    subject: ['clinic', doctor?.id],
    title: 'appointment.clinicAndHospital',
    initial: noClinic,
    problemsOf: clinicProblems,
  });
  useEffect(() => {
    if (!doctor) navigation.goBack(); // opened by its address
  }, []);

  async function addTo({ id, isSystemDefined, refId }: Doctor, stamp: Stamp): Promise<Outcome> {
    const clinic = { ...clinicFrom(form.values), refId: isSystemDefined ? refId : undefined };
    const stored = await store({ data: { ...clinic, ...stamp } });
    if (!stored.ok) return stored;
    return link({ doctorId: id, data: { healthcareFacility: { id: stored.data.id }, timing: [], ...stamp } });
  }
  const save = () =>
    doctor &&
    form.send(
      (stamp) => addTo(doctor, stamp),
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
    </FormPage>
  );
}
