import type { HealthDocument } from '@contract/documents';
import { StackActions } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { IconButton } from '@/components/buttons/IconButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { Question } from '@/components/choices/Question';
import { Toggle } from '@/components/choices/Toggle';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Fields } from '@/components/layout/Fields';
import { Screen } from '@/components/layout/Screen';
import { useParams, useStack } from '@/components/navigation';
import type { PickedFile } from '@/components/photos/pickedFile';
import { UploadDocumentMultiple } from '@/components/photos/UploadDocumentMultiple';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { BabyTag } from '@/features/babies/BabyTag';
import { useBaby } from '@/features/babies/useBaby';
import { LeavingQuestion } from '@/features/forms/LeavingQuestion';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { formatSize } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_HEIGHT, tones } from '@/foundation/theme';
import { Pdf } from '@/platform/pdf';
import { isImage } from './DocumentCard';
import { PDF_VIEWER } from './FileView';
import { allDocumentsTypeStatic, kindName } from './types';
import { useNewDocument } from './useNewDocument';

/** A paper for the folder of a baby, or the prescription that a visit or a medicine waits for. */
export default function AddDocument() {
  const { babyDetails, data, navigateFrom, ...asked } = useParams<'Add_Document'>();
  const navigation = useStack();
  const current = useBaby(babyDetails);
  const [first] = useState(current); // whoever becomes the current one meanwhile
  const baby = babyDetails ? current : first;
  const [isPicking, setPicking] = useState(false);

  /** Back to whoever waits for the document. */
  function goOn(document: HealthDocument) {
    const { appointmentId, medicineData } = asked;
    const handed = { prescriptionParamData: document, ...(medicineData ? { medicineData } : { appointmentId }) };
    if (navigateFrom) navigation.dispatch(StackActions.popTo(navigateFrom, handed, { merge: true }));
    else navigation.goBack();
  }
  const document = useNewDocument({
    baby,
    type: data?.type,
    onSaved: (saved) => leaving.leave(() => goOn(saved)),
  });
  const { form, file, isBusy, leaving, errors } = document;
  const kind = form.field('type');
  return (
    <Screen
      header={
        <CustomHeader
          titleText={localize(navigateFrom ? 'document.addPrescription' : 'document.documentAddDocument')}
        />
      }
      footer={
        <RoundedButton title={localize('document.save')} loader={isBusy} disabled={!file} onPress={document.save} />
      }
    >
      <Fields isHeld={isBusy}>
        <BabyTag baby={baby} />
        {file ? (
          <Preview file={file} onRemove={() => document.pick()} />
        ) : (
          <Touch onPress={() => setPicking(true)} style={styles.upload}>
            <Icon name="upload" color={colors.primary} />
            <CustomText {...type.link}>{localize('document.uploadDocument')}</CustomText>
            <CustomText {...type.quiet}>{localize('document.pdfOrImageFormat')}</CustomText>
          </Touch>
        )}
        <CustomTextInput {...form.field('title')} label={localize('common.title')} />
        {!navigateFrom && (
          <Question
            label={localize('document.documentSelectDocumentTypeTitle')}
            items={allDocumentsTypeStatic.map((each) => ({ value: each.type, title: kindName(each.type) }))}
            value={kind.value}
            onSelect={(value) => form.set('type', value)}
            error={kind.error}
            refKey={kind.refKey}
          />
        )}
        {checkPrimaryOrGuardian(baby) && (
          <Card>
            <View style={styles.private}>
              <Icon name="lock" size={20} color={tones.quiet} />
              <View style={styles.words}>
                <CustomText {...type.value}>{localize('document.makeThisPrivate')}</CustomText>
                <CustomText {...type.quiet}>
                  {localize('document.privateDocInfo', { babyName: baby.firstName })}
                </CustomText>
              </View>
              <Toggle
                label={localize('document.makeThisPrivate')}
                value={document.isPrivate}
                onValueChange={document.setPrivate}
              />
            </View>
          </Card>
        )}
      </Fields>
      <UploadDocumentMultiple
        isVisible={isPicking}
        handleClose={() => setPicking(false)}
        handleUpload={([picked]) => document.pick(picked)}
        documents="pdf"
      />
      <LeavingQuestion leaving={leaving} />
      {errors.dialog}
    </Screen>
  );
}

function Preview({ file, onRemove }: { file: PickedFile; onRemove: () => void }) {
  return (
    <View>
      {isImage({ type: file.mime }) ? (
        <CustomImage image={file.path} width="100%" height={HEIGHT} style={styles.photo} />
      ) : (
        <PdfPreview file={file} />
      )}
      <IconButton
        icon="x"
        label={localize('media.remove', { name: file.fileName })}
        onPress={onRemove}
        size={18}
        circle={36}
        backgroundColor={colors.white}
        style={styles.remove}
      />
    </View>
  );
}

/** Its name, and its pages where the device can show a file that isn't on the server yet. */
function PdfPreview({ file }: { file: PickedFile }) {
  const [isShown, setShown] = useState<boolean>();
  return (
    <Card style={styles.pdf}>
      <View style={styles.paper}>
        <CustomImage image={images.PDF} width={RfH(44)} />
        <View style={styles.words}>
          <CustomText {...type.value} numberOfLines={2}>
            {file.fileName}
          </CustomText>
          {!!file.size && <CustomText {...type.quiet}>{formatSize(file.size)}</CustomText>}
        </View>
      </View>
      {isShown !== false && (
        <View style={styles.pages}>
          <Pdf uri={file.path} title={file.fileName} viewer={PDF_VIEWER} onEnd={setShown} />
        </View>
      )}
    </Card>
  );
}

const HEIGHT = SCREEN_HEIGHT * 0.4;

const styles = StyleSheet.create({
  upload: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(6),
    minHeight: RfH(150),
    padding: RfW(16),
    borderRadius: RfH(16),
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: getColorWithOpacity(colors.primary, 0.35),
    backgroundColor: colors.white,
  },
  photo: { borderRadius: RfH(16), backgroundColor: tones.tint },
  pdf: { gap: RfH(10) },
  paper: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), paddingRight: RfW(40) },
  pages: { height: HEIGHT, marginHorizontal: -RfW(16) },
  remove: { position: 'absolute', top: RfH(10), right: RfW(10) },
  private: { flexDirection: 'row', alignItems: 'center', gap: RfW(12) },
  words: { flex: 1, gap: 2 },
});
