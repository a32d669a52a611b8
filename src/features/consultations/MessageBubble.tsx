import { MEDICAL_HISTORY } from '@contract/codes';
import type { Consultation, ConsultationMessage } from '@contract/consultations';
import type { Attachment } from '@contract/files';
import { StyleSheet, View } from 'react-native';
import { Bubble } from '@/components/chat/Bubble';
import { CustomText, type } from '@/components/words/CustomText';
import { termText } from '@/features/activities/terms';
import { DoctorAvatar } from '@/features/doctors/DoctorRow';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { ChatFile } from './ChatFile';

/** The parent's question, as the doctor got it. */
export function QuestionBubble({
  consultation,
  isOwn,
  open,
}: {
  consultation: Consultation;
  isOwn: boolean;
  open: (file: Attachment) => void;
}) {
  const { description, createdDate, images, symptoms, medicalHistory } = consultation;
  const findings = {
    symptoms: symptoms.map(termText),
    history: medicalHistory.map((illness) =>
      localize(`askanExpert.${illness === MEDICAL_HISTORY.NONE ? 'noHistory' : illness}`),
    ),
  };
  return (
    <>
      <Bubble isOwn={isOwn} text={description} at={createdDate}>
        {images.map((file) => (
          <ChatFile key={file.id} file={file} isOwn={isOwn} onPress={() => open(file)} />
        ))}
      </Bubble>
      <View style={styles.findings}>
        {Object.entries(findings).map(([name, list]) => (
          <CustomText key={name} {...type.caption} style={styles.finding}>
            {localize(`askanExpert.${name}`, { list: list.join(', ') })}
          </CustomText>
        ))}
      </View>
    </>
  );
}

interface MessageBubbleProps {
  message: ConsultationMessage;
  isOwn: boolean;
  open: (file: Attachment) => void;
}

export const MessageBubble = ({ message, isOwn, open }: MessageBubbleProps) => {
  const { content, image, createdBy, createdDate } = message;
  const { displayName, profileImage } = createdBy;
  return (
    <Bubble
      isOwn={isOwn}
      avatar={!isOwn && <DoctorAvatar doctor={{ firstName: displayName, lastName: '', profileImage }} size={30} />}
      name={isOwn ? undefined : displayName}
      text={content}
      at={createdDate}
    >
      {image && <ChatFile file={image} isOwn={isOwn} onPress={() => open(image)} />}
    </Bubble>
  );
};

const styles = StyleSheet.create({
  findings: { alignItems: 'flex-end', gap: 2, marginTop: -RfH(8), paddingLeft: RfW(48) },
  finding: { textAlign: 'right' },
});
