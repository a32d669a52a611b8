import type { AppInquiry } from '@contract/support';
import { StyleSheet, View } from 'react-native';
import { TouchIf } from '@/components/buttons/Touch';
import { useDayNames } from '@/components/dates/useDayNames';
import { Card } from '@/components/layout/Card';
import { Onward } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { StatusChip } from '@/components/words/StatusChip';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { Attached } from './Attached';

interface ServiceRequestItemProps {
  item: AppInquiry;
  /** Where it leads to; nowhere on its own page. */
  onPress?: () => void;
}

/** What somebody asked the support, and whether that is done. */
export function ServiceRequestItem({ item, onPress }: ServiceRequestItemProps) {
  const { dayAndTime } = useDayNames();
  const { id, title, content, isClosed, image, createdDate } = item;
  return (
    <Card style={styles.card}>
      <TouchIf onPress={onPress} style={styles.words}>
        <View style={styles.line}>
          <StatusChip
            status={isClosed ? 'done' : 'due'}
            text={localize(isClosed ? 'helpCenter.closed' : 'helpCenter.inProgress')}
          />
          <CustomText {...type.caption}>{localize('helpCenter.ticketNumber', { number: id })}</CustomText>
        </View>
        <View style={styles.title}>
          <CustomText {...type.value} style={styles.fill}>
            {title}
          </CustomText>
          {onPress && <Onward />}
        </View>
        {!!content && (
          <CustomText {...type.body} numberOfLines={onPress && 2}>
            {content}
          </CustomText>
        )}
        <CustomText {...type.caption}>{dayAndTime(createdDate)}</CustomText>
      </TouchIf>
      <Attached file={image} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(10) },
  words: { gap: RfH(6) },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: RfW(8) },
  title: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  fill: { flex: 1 },
});
