import type { InquiryReply } from '@contract/support';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useDayNames } from '@/components/dates/useDayNames';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useParams } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { getAppInquiryDetails, getReplyAppInquiry } from '@/features/helpCentre/calls';
import { userSelector } from '@/foundation/app/selectors';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { Attached } from './Attached';
import { ReplyForm } from './ReplyForm';
import { ServiceRequestItem } from './ServiceRequestItem';

/** One request, what was said about it, and the next word to it. */
export default function ServiceRequestDetails() {
  const { appInquiryId } = useParams<'ServiceRequestDetails'>();
  const asked = appInquiryId ? { inquiryId: appInquiryId } : undefined;
  const request = useQuery(getAppInquiryDetails, asked);
  const replies = useQuery(getReplyAppInquiry, asked);
  const [written, setWritten] = useState(0);
  const failed = [request, replies].filter(({ data, hasFailed }) => !data && hasFailed);

  function retry() {
    for (const { reload } of failed) reload();
  }
  const content = () => {
    if (!appInquiryId || failed.length) return <LoadFailed isGone={!appInquiryId || request.isGone} onRetry={retry} />;
    if (!request.data || !replies.data) return <ListViewSkeleton lines={3} height={RfH(150)} />;
    return (
      <>
        <ServiceRequestItem item={request.data} />
        {replies.data.length > 0 && <Thread replies={replies.data} />}
        <ReplyForm key={written} inquiry={request.data} onSent={() => setWritten(written + 1)} />
      </>
    );
  };
  return <Screen header={<CustomHeader titleText={localize('helpCenter.serviceDetails')} />}>{content()}</Screen>;
}

const Thread = ({ replies }: { replies: InquiryReply[] }) => (
  <View style={styles.thread}>
    <SectionHeading title={localize('helpCenter.answers')} />
    {replies.map((reply) => (
      <ServiceProgressItem key={reply.id} item={reply} />
    ))}
  </View>
);

/** One message of either side. */
function ServiceProgressItem({ item: { createdById, createdDate, content, image } }: { item: InquiryReply }) {
  const user = useSelector(userSelector);
  const { dayAndTime } = useDayNames();
  const isOwn = createdById === user.id;
  return (
    <Card style={[styles.message, isOwn ? styles.own : styles.theirs]}>
      <View style={styles.line}>
        <CustomText {...type.value} color={isOwn ? colors.secondary : colors.primary}>
          {isOwn ? user.firstName : localize('helpCenter.customerSupport')}
        </CustomText>
        <CustomText {...type.caption}>{dayAndTime(createdDate)}</CustomText>
      </View>
      <CustomText {...type.body}>{content}</CustomText>
      <Attached file={image} />
    </Card>
  );
}

const styles = StyleSheet.create({
  thread: { gap: RfH(12), marginTop: RfH(8) },
  message: { gap: RfH(8) },
  own: { marginLeft: RfW(28) },
  theirs: { marginRight: RfW(28), backgroundColor: tones.tint },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: RfW(10) },
});
