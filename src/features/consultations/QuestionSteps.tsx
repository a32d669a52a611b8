import type { Baby } from '@contract/babies';
import { MEDICAL_HISTORY, type MedicalHistory } from '@contract/codes';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Choices } from '@/components/choices/Choices';
import { WithError } from '@/components/choices/WithError';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { MediaStrip } from '@/components/photos/MediaStrip';
import { UploadDocumentMultiple } from '@/components/photos/UploadDocumentMultiple';
import { CustomImage } from '@/components/pictures/CustomImage';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { useSymptoms } from '@/features/activities/useTaxonomy';
import { toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { DoctorSpecialityList, RecommendedSpecialtyList } from './Specialities';
import { UrgentCall } from './UrgentCall';
import type { Field, QuestionForm } from './useQuestionForm';

interface StepProps {
  form: QuestionForm;
  baby: Baby;
}

const MOST_FILES = 2;

interface PartProps {
  form: QuestionForm;
  /** What it asks for: it is scrolled to when that is missing. */
  field: Field;
  title: string;
  text?: string;
  children: ReactNode;
}

const Part = ({ form, field, title, text, children }: PartProps) => (
  <WithError refKey={field} error={form.errorOf(field)}>
    <SectionHeading title={title} text={text} />
    {children}
  </WithError>
);

export function IssueStep({ form }: StepProps) {
  const { values, set, media, errorOf } = form;
  const [isPicking, setPicking] = useState(false);
  const room = MOST_FILES - values.media.length;
  return (
    <>
      <UrgentCall />
      <CustomTextInput
        refKey={'description' satisfies Field}
        label={localize('askanExpert.symptoms_issues')}
        caption="above"
        labelStyle={styles.question}
        placeholder={localize('askanExpert.add_description_here')}
        value={values.description}
        onChangeText={(description) => set({ description })}
        error={errorOf('description')}
        maxLength={10_000}
        multiline
        inputStyle={styles.issue}
      />
      <MediaStrip
        media={values.media}
        upload={media}
        add={room > 0 ? () => setPicking(true) : undefined}
        title={localize('media.addFile')}
        isLow
      />
      <Part form={form} field="picked" title={localize('askanExpert.select_specialty')}>
        <DoctorSpecialityList form={form} />
      </Part>
      <UploadDocumentMultiple
        isVisible={isPicking}
        handleClose={() => setPicking(false)}
        handleUpload={media.add}
        setLoading={media.setTaking}
        snapCount={room}
        documents="pdf"
      />
    </>
  );
}

export function SymptomsStep({ form, baby }: StepProps) {
  const { values, set } = form;
  const { options = [], onRetry } = useSymptoms();
  const title = localize('askanExpert.troubling_symptoms', { babyName: baby.firstName });
  return (
    <Part form={form} field="symptoms" title={title} text={localize('askanExpert.multiple_selection')}>
      {!options.length &&
        (onRetry ? <LoadFailed onRetry={onRetry} /> : <ListViewSkeleton lines={5} height={RfH(84)} />)}
      <Choices
        look="tiles"
        multiple
        label={title}
        items={options.map(({ title, value, image }) => ({
          title,
          value,
          picture: <CustomImage image={image} width={34} />,
        }))}
        isOn={(symptom) => values.symptoms.includes(symptom)}
        onPress={(symptom) => set({ symptoms: toggled(values.symptoms, symptom) })}
      />
    </Part>
  );
}

export function HistoryStep({ form, baby }: StepProps) {
  const { values, set } = form;
  const title = localize('askanExpert.select_medical_history', { babyName: baby.firstName });
  return (
    <Part form={form} field="medicalHistory" title={title} text={localize('askanExpert.multiple_selection')}>
      <Choices
        look="tiles"
        multiple
        label={title}
        items={Object.values(MEDICAL_HISTORY).map((value: MedicalHistory) => ({
          value,
          title: localize(`askanExpert.${value}`),
          picture: <CustomImage image={images[value]} width={34} />,
        }))}
        isOn={(illness) => values.medicalHistory.includes(illness)}
        onPress={(illness) => set({ medicalHistory: toggled(values.medicalHistory, illness) })}
      />
    </Part>
  );
}

export function DoctorStep({ form }: StepProps) {
  return (
    <View style={styles.part}>
      <SectionHeading title={localize('askanExpert.checkAndSend')} />
      <RecommendedSpecialtyList form={form} />
      <UrgentCall />
      <CustomText {...type.caption}>{localize('askanExpert.onlyTheTwoOfYou')}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: RfH(12) },
  question: { fontSize: type.section.fontSize },
  issue: { minHeight: RfH(96) },
});
