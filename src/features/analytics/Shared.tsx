import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { type Period, titleOf } from '@/components/dates/period';
import { useToday } from '@/components/dates/useToday';
import { ShareSheet } from '@/components/dialogs/ShareSheet';
import { OutOfReach } from '@/components/layout/OutOfReach';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { Key, TwoPeriods } from './Compared';
import { Patterns } from './PeriodParts';
import type { Analytics } from './useAnalytics';

interface SharedProps {
  visible: boolean;
  onClose: () => void;
  baby: Baby;
  period: Period;
  analytics: Analytics;
}

/** A period on one picture, for the other parent or the doctor. */
export function Shared({ visible, onClose, baby, period, analytics }: SharedProps) {
  const { comparisons = [], records = [], runs } = analytics;
  const title = `${baby.firstName}: ${titleOf(period, useToday())}`;
  return (
    <ShareSheet visible={visible} onClose={onClose} title={localize('more.analytics')} subject={title}>
      <View style={styles.card}>
        <CustomText {...type.section}>{title}</CustomText>
        <OutOfReach when style={styles.chart}>
          <Patterns baby={baby} period={period} setPeriod={() => {}} records={records} />
        </OutOfReach>
        {comparisons.length > 0 && <Key mode={period.mode} runs={runs} />}
        {comparisons.map((comparison) => (
          <TwoPeriods key={comparison.type + comparison.subType} {...comparison} />
        ))}
      </View>
    </ShareSheet>
  );
}

const styles = StyleSheet.create({
  chart: { gap: 14, pointerEvents: 'none' }, // here it is a picture
  // The same on every phone: what is sent has nothing to do with the screen it was sent from.
  card: { width: 328, gap: 14, padding: 16, backgroundColor: colors.white },
});
