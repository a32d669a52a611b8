import type { Consultation } from '@contract/consultations';
import { StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Card } from '@/components/layout/Card';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { formatDate } from '@/foundation/dates';
import { RfH } from '@/foundation/theme';
import { ConsultationHead } from './ConsultationHead';
import { PaymentSteps } from './PaymentSteps';
import { isToPay } from './standing';

/** A question in a list: a press opens it. */
export function ConsultationCard({ consultation, now }: { consultation: Consultation; now: Date }) {
  const navigation = useStack();
  const { id, description, updatedDate } = consultation;
  return (
    <Card style={styles.card}>
      <Touch onPress={() => navigation.navigate('EXPERT_RESPONSE', { questionItemId: id })} style={styles.question}>
        <CustomText {...type.value} numberOfLines={2}>
          {description}
        </CustomText>
        <CustomText {...type.caption}>{formatDate(updatedDate)}</CustomText>
        <ConsultationHead consultation={consultation} now={now} />
      </Touch>
      {isToPay(consultation) && <PaymentSteps consultation={consultation} isInList />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(14) },
  question: { gap: RfH(8) },
});
