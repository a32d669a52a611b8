import { FILE_FOR } from '@contract/codes';
import type { Doctor } from '@contract/doctors';
import { StackActions } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useStack } from '@/components/navigation';
import { CustomProfileSelect } from '@/components/photos/CustomProfileSelect';
import { emailProblem } from '@/features/auth/rules';
import { FormPage } from '@/features/forms/FormPage';
import type { Stamp } from '@/features/forms/useKeptForm';
import { usePageForm } from '@/features/forms/usePageForm';
import { CONFIG } from '@/foundation/config';
import { phoneProblem } from '@/foundation/phone';
import type { Outcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';
import { ClinicFields, clinicFrom, clinicProblems, noClinic } from './ClinicFields';
import { ContactFields } from './ContactFields';
import { createDoctor, doctorsImageAddToDatabase, getExpertiseList } from './calls';
import { doctorName, expertiseText } from './doctor';

/** `photo` is the name of its file. */
const nobody = { photo: '', name: '', areaOfExpertise: '', phone: '', email: '', notes: '', ...noClinic };

/** A doctor whom the directory doesn't have. */
export default function DoctorNew() {
  const navigation = useStack();
  const [isUploading, setUploading] = useState(false);
  const [isChoosing, setChoosing] = useState(false);
  const specialities = useQuery(getExpertiseList, {});
  const [create] = useCall(createDoctor, { quiet: true });
  const [addPhoto] = useCall(doctorsImageAddToDatabase, { quiet: true });
  const form = usePageForm({
    subject: ['doctor'],
    title: 'appointment.newDoctor',
    initial: nobody,
    problemsOf: (values) => ({
      name: values.name.trim() ? undefined : 'validation.pleaseProvideName',
      areaOfExpertise: values.areaOfExpertise ? undefined : 'validation.pleaseSelectAreaOfExpertise',
      phone: phoneProblem(values.phone),
      email: values.email ? emailProblem(values.email) : undefined,
      ...clinicProblems(values),
    }),
  });

  const { photo } = form.values;

  async function store(stamp: Stamp): Promise<Outcome<Doctor>> {
    const { name, areaOfExpertise, phone: phoneNumber, email, notes } = form.values;
    const stored = await create({
      data: {
        ...{ firstName: name.trim(), lastName: '', displayName: '', areaOfExpertise, phoneNumber, email, notes },
        ...stamp,
        isSystemDefined: false,
        locationRefs: [{ timings: [], healthcareFacilityRef: clinicFrom(form.values) }],
      },
    });
    if (!stored.ok || !photo) return stored;
    const data = { filename: photo, forType: FILE_FOR.RECORD, isSystemDefined: false };
    return addPhoto({ doctorId: stored.data.id, data });
  }
  const save = () =>
    form.send(store, (addedDoctor) => {
      showToast({ text1: localize('success.doctorAddedSuccessfully'), text2: doctorName(addedDoctor) });
      form.leaving.leave(() =>
        navigation.dispatch(StackActions.popTo('APPOINTMENTS_DOCTORS_LIST', { addedDoctor }, { merge: true })),
      );
    });

  return (
    <FormPage
      title={localize('appointment.newDoctor')}
      saveTitle={localize('appointment.saveDoctor')}
      onSave={save}
      isWaiting={isUploading}
      form={form}
      over={
        <OnSelectModal
          visible={isChoosing}
          onClose={() => setChoosing(false)}
          title={localize('appointment.areaOfExpertise')}
          search={localize('common.search')}
          onRetry={specialities.hasFailed && !specialities.isLoading ? specialities.reload : undefined}
          items={specialities.data?.map(({ slug }) => ({ value: slug, title: expertiseText(slug) }))}
          value={form.values.areaOfExpertise}
          onSelect={({ value }) => form.set('areaOfExpertise', value)}
        />
      }
    >
      <View style={styles.photo}>
        <CustomProfileSelect
          photo={photo && `${CONFIG.BASE_UPLOAD_URL}${photo}`}
          placeholder={images.empty_user}
          title={localize('appointment.doctorPhoto')}
          size={RfH(88)}
          forType={FILE_FOR.RECORD}
          onPhoto={({ filename }) => form.set('photo', filename)}
          uploadRunning={setUploading}
        />
      </View>
      <CustomTextInput {...form.field('name')} label={localize('auth.fullName')} autoCapitalize="words" />
      <CustomTextInput
        {...form.field('areaOfExpertise')}
        label={localize('appointment.areaOfExpertise')}
        value={form.values.areaOfExpertise && expertiseText(form.values.areaOfExpertise)}
        onPress={() => setChoosing(true)}
      />
      <ContactFields form={form} names={['phone', 'email', 'notes']} />
      <SectionHeading title={localize('appointment.clinicAndHospital')} />
      <ClinicFields form={form} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ photo: { alignItems: 'center' } });
