import type { Consultation } from '@contract/consultations';
import type { Attachment, Id } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Bubble } from '@/components/chat/Bubble';
import { ChatScreen } from '@/components/chat/ChatScreen';
import { UnsentBubble } from '@/components/chat/UnsentBubble';
import { useOutbox } from '@/components/chat/useOutbox';
import { useNow } from '@/components/dates/useNow';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { useInFront, useParams, useStack } from '@/components/navigation';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { Icon } from '@/components/pictures/Icon';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { termText } from '@/features/activities/terms';
import { useBaby } from '@/features/babies/useBaby';
import { DoctorAvatar } from '@/features/doctors/DoctorRow';
import { userSelector } from '@/foundation/app/selectors';
import { ConsultationStatusEnum } from '@/foundation/enums';
import { openExternalUrl } from '@/foundation/files';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { ChatFile } from './ChatFile';
import { ConsultationHead } from './ConsultationHead';
import { getConsultationMessageList, getMyQuestionById, submitMessageRecord } from './calls';
import { MessageComposer } from './MessageComposer';
import { PaymentSteps } from './PaymentSteps';
import { PrescriptionCard } from './PrescriptionCard';
import { hasEnded, isToPay } from './standing';
import { UrgentCall } from './UrgentCall';

/** Answers come as messages too, but no phone gets every message. */
const LOOKS_AGAIN = 15_000;

/** A parent's question, and what was said about it since. */
export default function ExpertResponse() {
  const { questionItemId = '' } = useParams<'EXPERT_RESPONSE'>();
  return <Conversation key={questionItemId} consultationId={questionItemId} />;
}

function Conversation({ consultationId }: { consultationId: Id }) {
  const navigation = useStack();
  const user = useSelector(userSelector);
  const which = consultationId ? { consultationId } : undefined;
  const asked = useQuery(getMyQuestionById, which);
  const said = useQuery(getConsultationMessageList, which);
  const [submit] = useCall(submitMessageRecord, { quiet: true });
  const [photos, setPhotos] = useState<{ files: Attachment[]; start: number }>();
  const now = useNow(asked.data);

  function lookAgain() {
    asked.reload();
    said.reload();
  }
  useInFront(() => {
    const timer = setInterval(lookAgain, LOOKS_AGAIN);
    return () => clearInterval(timer);
  });

  const outbox = useOutbox(`consultation ${consultationId}`, async ({ id, text, file }) => {
    const outcome = await submit({
      consultationId,
      data: { content: text, imageId: file?.stored?.id, draftId: id },
    });
    if (outcome.ok) await said.reload();
    return outcome;
  });

  function open(file: Attachment, among = [file]) {
    if (file.type.startsWith('image/')) {
      const files = among.filter((one) => one.type.startsWith('image/'));
      setPhotos({ files, start: files.indexOf(file) });
    } else navigation.navigate('DocumentDetail', { data: { title: file.name ?? '', attachment: file } });
  }

  const header = <CustomHeader titleText={localize('askanExpert.consultationDetail')} />;
  const consultation = asked.data;
  if (!consultation) {
    return (
      <ChatScreen header={header} footer={null}>
        {asked.hasFailed || !which ? (
          <LoadFailed onRetry={lookAgain} />
        ) : (
          <ListViewSkeleton lines={3} height={RfH(120)} />
        )}
      </ChatScreen>
    );
  }
  const { doctor, images, description, createdDate } = consultation;
  return (
    <ChatScreen
      header={header}
      sent={outbox.unsent.at(-1)?.id}
      footer={<Foot consultation={consultation} now={now} outbox={outbox} />}
    >
      <Card style={styles.card}>
        <ConsultationHead consultation={consultation} now={now} />
        <Call consultation={consultation} now={now} />
      </Card>
      {!hasEnded(consultation, now) && <UrgentCall />}
      <View style={styles.private}>
        <Icon name="lock" size={14} color={tones.quiet} />
        <CustomText {...type.caption}>{localize('askanExpert.onlyTheTwoOfYou')}</CustomText>
      </View>
      <Bubble isOwn text={description} at={createdDate}>
        {images.map((file) => (
          <ChatFile key={file.id} file={file} isOwn onPress={() => open(file, images)} />
        ))}
      </Bubble>
      <Findings consultation={consultation} />
      {said.hasFailed && !said.data && <LoadFailed onRetry={said.reload} />}
      {[...(said.data ?? [])].reverse().map(({ id, content, image, createdById, createdBy, createdDate: at }) => {
        const isOwn = createdById === user.id;
        return (
          <Bubble
            key={id}
            isOwn={isOwn}
            avatar={!isOwn && doctor && <DoctorAvatar doctor={doctor} size={30} />}
            name={isOwn ? undefined : createdBy.displayName}
            text={content}
            at={at}
          >
            {image && <ChatFile file={image} isOwn={isOwn} onPress={() => open(image)} />}
          </Bubble>
        );
      })}
      <PrescriptionCard consultation={consultation} />
      {outbox.unsent.map((message) => (
        <UnsentBubble
          key={message.id}
          message={message}
          sendAgain={() => outbox.sendAgain(message.id)}
          remove={() => outbox.remove(message.id)}
        >
          {message.file && (
            <ChatFile
              file={message.file.stored ?? { type: message.file.picked?.mime, name: message.file.picked?.fileName }}
              path={message.file.picked?.path}
              isOwn
            />
          )}
        </UnsentBubble>
      ))}
      <ImageViewer
        visible={!!photos}
        onClose={() => setPhotos(undefined)}
        title={localize('document.attachment')}
        media={photos?.files ?? []}
        start={photos?.start}
      />
    </ChatScreen>
  );
}

/** What the doctor knows besides the parent's own words. */
function Findings({ consultation: { symptoms, medicalHistory } }: { consultation: Consultation }) {
  return (
    <View style={styles.findings}>
      <CustomText {...type.caption} style={styles.finding}>
        {localize('askanExpert.symptoms', { list: symptoms.map(termText).join(', ') })}
      </CustomText>
      <CustomText {...type.caption} style={styles.finding}>
        {localize('askanExpert.history', {
          list: medicalHistory.map((illness) => localize(`askanExpert.${illness}`)).join(', '),
        })}
      </CustomText>
    </View>
  );
}

function Call({ consultation, now }: { consultation: Consultation; now: Date }) {
  const { meetingLink, status } = consultation;
  if (!meetingLink || status !== ConsultationStatusEnum.SCHEDULED || hasEnded(consultation, now)) return null;
  return (
    <RoundedButton
      title={localize('askanExpert.jointhecall')}
      left={<Icon name="video" size={20} color={colors.white} />}
      onPress={() => openExternalUrl(meetingLink)}
    />
  );
}

interface FootProps {
  consultation: Consultation;
  now: Date;
  outbox: ReturnType<typeof useOutbox>;
}

/** What the parent can do now. */
function Foot({ consultation, now, outbox }: FootProps) {
  const navigation = useStack();
  const baby = useBaby({ id: consultation.patient.id });
  if (hasEnded(consultation, now)) {
    return (
      <RoundedButton
        look="outline"
        title={localize('askanExpert.askAgain')}
        onPress={() => navigation.navigate('Ask_Questions', { babyDetails: baby })}
      />
    );
  }
  if (isToPay(consultation)) return <PaymentSteps consultation={consultation} />;
  return <MessageComposer outbox={outbox} doctor={consultation.doctor} />;
}

const styles = StyleSheet.create({
  card: { gap: RfH(10) },
  private: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: RfW(6) },
  findings: { alignItems: 'flex-end', gap: 2, marginTop: -RfH(8), paddingLeft: RfW(48) },
  finding: { textAlign: 'right' },
});
