import type { GrowthKind } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CustomText, type } from '@/components/words/CustomText';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, isDayOfBirth } from '@/foundation/dates';
import { measureOf } from '@/foundation/measures';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { changeText } from './review';

/** How much a baby has grown since it was measured before, and since the first time. */
export function SummaryCard({ review: { baby, records, newest }, kind }: { review: Review; kind: GrowthKind }) {
  const units = useSelector(defaultUnitsSelector);
  const measured = records.filter(({ growth }) => measureOf(growth, kind));
  const now = measureOf(newest?.growth, kind);
  if (!now || measured.length < 2) return null;
  const sorted = [...measured].sort((one, other) => one.startDate.localeCompare(other.startDate));
  const changes = new Set([sorted.at(-2)!, sorted[0]!]);
  return (
    <View style={styles.row}>
      {[...changes].map(({ id, startDate, growth }) => (
        <View key={id} style={styles.tile}>
          <CustomText {...type.value}>{changeText(now, measureOf(growth, kind)!, kind, units)}</CustomText>
          <CustomText {...type.caption}>
            {isDayOfBirth(baby.dob, startDate)
              ? localize('growth.sinceBirth')
              : localize('growth.since', { date: formatDate(startDate) })}
          </CustomText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: RfW(10) },
  tile: {
    flex: 1,
    gap: RfH(2),
    paddingHorizontal: RfW(14),
    paddingVertical: RfH(12),
    borderRadius: RfH(14),
    borderWidth: 1,
    borderColor: tones.edge,
    backgroundColor: colors.white,
  },
});
