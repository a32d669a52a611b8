import type { Doctor } from '@contract/doctors';
import { StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { PhoneField } from '@/components/entries/PhoneField';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useStack } from '@/components/navigation';
import { CustomProfileSelect } from '@/components/photos/CustomProfileSelect';
import { LeavingQuestion } from '@/features/activityLog/LeavingQuestion';
import { emailProblem } from '@/features/auth/rules';
import type { FileRecord } from '@/foundation/app/calls';
import { CONFIG } from '@/foundation/config';
import { ModuleTypeEnum } from '@/foundation/enums';
import { phoneProblem } from '@/foundation/phone';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';
import { ClinicFields, clinicFrom, clinicProblems, noClinic } from './ClinicFields';
import { createDoctor, doctorsImageAddToDatabase, getExpertiseList } from './calls';
import { doctorName, expertiseText } from './doctor';
import { useDoctorForm } from './useDoctorForm';

const nobody = { name: '', areaOfExpertise: '', phone: '', email: '', notes: '', ...noClinic };

/** A doctor whom the directory doesn't have. */
export default function DoctorNew() {
  const navigation = useStack();
  const [stored, setStored] = useState<Doctor>();
  const [photo, setPhoto] = useState<FileRecord>();
  const [isUploading, setUploading] = useState(false);
  const [isChoosing, setChoosing] = useState(false);
  const specialities = useQuery(getExpertiseList, {});
  const [create, isCreating] = useCall(createDoctor, { quiet: true });
  const [addPhoto, isAddingPhoto] = useCall(doctorsImageAddToDatabase, { quiet: true });
  const errors = useErrorDialog();
  const { form, draftId, leaving, sending, saved, isSaved } = useDoctorForm('doctor', nobody, (values) => ({
    name: values.name.trim() ? undefined : 'validation.pleaseProvideName',
    areaOfExpertise: values.areaOfExpertise ? undefined : 'validation.pleaseSelectAreaOfExpertise',
    phone: phoneProblem(values.phone),
    email: values.email ? emailProblem(values.email) : undefined,
    ...clinicProblems(values),
  }));
  const isBusy = isCreating || isAddingPhoto || isUploading;

  useEffect(() => {
    if (isSaved)
      navigation.dispatch(StackActions.popTo('APPOINTMENTS_DOCTORS_LIST', { addedDoctor: stored }, { merge: true }));
  }, [isSaved]);

  /** A step that was done isn't done again when the next one fails. */
  async function save() {
    if (!stored && !form.submit()) return;
    const { name, areaOfExpertise, email, notes } = form.values;
    let doctor = stored;
    if (!doctor) {
      sending();
      const answer = await create({
        data: {
          ...{ firstName: name.trim(), lastName: '', displayName: '', areaOfExpertise, email, notes, draftId },
          phoneNumber: form.values.phone,
          isSystemDefined: false,
          locationRefs: [{ timings: [], healthcareFacilityRef: clinicFrom(form.values) }],
        },
      });
      if (!answer.ok) return answer.superseded ? undefined : errors.showRefusal(answer.error, save);
      doctor = answer.data;
      setStored(doctor);
    }
    if (photo) {
      const answer = await addPhoto({ doctorId: doctor.id, data: { ...photo, isSystemDefined: false } });
      if (!answer.ok) return answer.superseded ? undefined : errors.showRefusal(answer.error, save);
      setStored(answer.data);
    }
    showToast({ text1: localize('success.doctorAddedSuccessfully'), text2: doctorName(doctor) });
    saved();
  }

  return (
    <Screen
      header={<CustomHeader titleText={localize('appointment.newDoctor')} />}
      footer={<RoundedButton title={localize('appointment.saveDoctor')} loader={isBusy} onPress={save} />}
    >
      <View style={styles.photo}>
        <CustomProfileSelect
          photo={photo && `${CONFIG.BASE_UPLOAD_URL}${photo.filename}`}
          placeholder={images.empty_user}
          title={localize('appointment.doctorPhoto')}
          size={RfH(88)}
          forType={ModuleTypeEnum.BABY_TRACKING}
          onPhoto={setPhoto}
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
      <PhoneField {...form.field('phone', 'email')} label={localize('common.phoneNumber')} />
      <CustomTextInput
        {...form.field('email', 'notes')}
        onChangeText={(text) => form.set('email', text.trim())}
        label={localize('auth.emailAddress')}
        keyboardType="email-address"
        autoCapitalize="none"
      />
      <CustomTextInput {...form.field('notes')} label={localize('common.notes')} multiline />
      <SectionHeading title={localize('appointment.clinicAndHospital')} />
      <ClinicFields form={form} />
      <OnSelectModal
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        title={localize('appointment.areaOfExpertise')}
        search={localize('common.search')}
        items={(specialities.data ?? []).map(({ slug }) => ({ value: slug, title: expertiseText(slug) }))}
        value={form.values.areaOfExpertise}
        onSelect={({ value }) => form.set('areaOfExpertise', value)}
      />
      <LeavingQuestion leaving={leaving} />
      {errors.dialog}
    </Screen>
  );
}

const styles = StyleSheet.create({ photo: { alignItems: 'center' } });
