import { CONSULTATION_STATUS } from '@contract/codes';
import type { Consultation, ConsultationDoctor, ConsultationMessage } from '@contract/consultations';
import type { Id } from '@contract/types';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ChatScreen } from '@/components/chat/ChatScreen';
import { UnsentBubble } from '@/components/chat/UnsentBubble';
import type { Unsent } from '@/components/chat/useOutbox';
import { useNow } from '@/components/dates/useNow';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { useParams } from '@/components/navigation';
import { Icon } from '@/components/pictures/Icon';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { experienceText } from '@/features/doctors/doctor';
import { userSelector } from '@/foundation/app/selectors';
import { openExternalUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { ChatFile } from './ChatFile';
import { ConsultationHead } from './ConsultationHead';
import { ConversationFoot } from './ConversationFoot';
import { MessageBubble, QuestionBubble } from './MessageBubble';
import { PrescriptionCard } from './PrescriptionCard';
import { hasEnded } from './standing';
import { UrgentCall } from './UrgentCall';
import { useConversation } from './useConversation';
import { useFileViewer } from './useFileViewer';

/** A parent's question, and what was said about it since. */
export default function ExpertResponse() {
  const { questionItemId = '' } = useParams<'EXPERT_RESPONSE'>();
  return <Conversation key={questionItemId} consultationId={questionItemId} />;
}

function Conversation({ consultationId }: { consultationId: Id }) {
  const user = useSelector(userSelector);
  const { consultation, messages, hasFailed, isGone, lookAgain, outbox } = useConversation(consultationId);
  const { open, viewer } = useFileViewer();
  const now = useNow(consultation);
  /** The doctor reads the same page. */
  const isAsker = !consultation || consultation.createdById === user.id;
  const title = isAsker ? 'askanExpert.consultationDetail' : 'askanExpert.questionOfParent';
  const header = <CustomHeader titleText={localize(title)} />;
  if (!consultation || !messages) {
    return (
      <ChatScreen header={header} footer={null}>
        {hasFailed ? (
          <LoadFailed isGone={isGone} onRetry={lookAgain} />
        ) : (
          <ListViewSkeleton lines={3} height={RfH(120)} />
        )}
      </ChatScreen>
    );
  }
  const { doctor, prescription } = consultation;
  const isAnswered = messages.some(({ createdById }) => createdById !== user.id);
  const isBefore = ({ createdDate }: ConsultationMessage) => !prescription || createdDate <= prescription.createdDate;
  const bubble = (message: ConsultationMessage) => (
    <MessageBubble key={message.id} message={message} isOwn={message.createdById === user.id} open={open} />
  );
  return (
    <ChatScreen
      header={header}
      sent={outbox.unsent.at(-1)?.id}
      footer={<ConversationFoot consultation={consultation} now={now} outbox={outbox} />}
    >
      <Card style={styles.card}>
        <ConsultationHead consultation={consultation} now={now} />
        <Call consultation={consultation} now={now} />
        {doctor && <Experience doctor={doctor} />}
      </Card>
      {isAsker && !isAnswered && !hasEnded(consultation, now) && <UrgentCall />}
      <View style={styles.private}>
        <Icon name="lock" size={14} color={tones.quiet} />
        <CustomText {...type.caption}>{localize('askanExpert.onlyTheTwoOfYou')}</CustomText>
      </View>
      <QuestionBubble consultation={consultation} isOwn={isAsker} open={open} />
      {messages.filter(isBefore).map(bubble)}
      <PrescriptionCard consultation={consultation} />
      {messages.filter((message) => !isBefore(message)).map(bubble)}
      {outbox.unsent.map((message) => (
        <UnsentBubble
          key={message.id}
          message={message}
          sendAgain={() => outbox.sendAgain(message.id)}
          remove={() => outbox.remove(message)}
        >
          <UnsentFile message={message} />
        </UnsentBubble>
      ))}
      {viewer}
    </ChatScreen>
  );
}

function Experience({ doctor: { experienceYear = '', registrationId } }: { doctor: ConsultationDoctor }) {
  const facts = [
    experienceText({ experienceYear: Number(experienceYear) }),
    registrationId && localize('askanExpert.regNo', { regNo: registrationId }),
  ];
  return <CustomText {...type.caption}>{facts.filter(Boolean).join(' · ')}</CustomText>;
}

const A_LITTLE_BEFORE = 15 * 60_000;

/** It stands out once the doctor may be there. */
function Call({ consultation, now }: { consultation: Consultation; now: Date }) {
  const { meetingLink, status, appointmentDate } = consultation;
  if (!meetingLink || status !== CONSULTATION_STATUS.SCHEDULED) return null;
  const isEarly = !!appointmentDate && Date.parse(appointmentDate) - now.getTime() > A_LITTLE_BEFORE;
  return (
    <RoundedButton
      look={isEarly ? 'outline' : 'filled'}
      title={localize('askanExpert.jointhecall')}
      left={<Icon name="video" size={20} color={isEarly ? colors.primary : colors.white} />}
      onPress={() => openExternalUrl(meetingLink)}
    />
  );
}

function UnsentFile({ message: { file } }: { message: Unsent }) {
  if (!file) return null;
  const { stored, picked } = file;
  return <ChatFile file={stored ?? { type: picked?.mime, name: picked?.fileName }} path={picked?.path} isOwn />;
}

const styles = StyleSheet.create({
  card: { gap: RfH(10) },
  private: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: RfW(6) },
});
