import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Card } from '@/components/layout/Card';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { CustomText, type } from '@/components/words/CustomText';
import { grown } from '@/features/activities/words';
import { NONE } from '@/features/activityDetails/figures';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { keepUnits } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';

const HEADS = ['common.date', 'activity.weight', 'activity.height', 'activity.head'];

/** All that was measured, day by day; more comes as one scrolls on. */
export function GrowthHistory({ review: { list } }: { review: Review }) {
  const units = useSelector(defaultUnitsSelector);
  if (!list.items.length) return null;
  const cells = (texts: string[], look: typeof type.caption) =>
    texts.map((text, at) => (
      <CustomText key={at} {...look} color={look === type.caption ? tones.quiet : colors.secondary} style={styles.cell}>
        {keepUnits(text)}
      </CustomText>
    ));
  return (
    <>
      <SectionHeading title={localize('activity.history')} />
      <Card style={styles.table}>
        <View style={styles.row}>
          {cells(
            HEADS.map((key) => localize(key)),
            type.caption,
          )}
        </View>
        {list.items.map(({ id, startDate, growth }) => (
          <View key={id} style={[styles.row, styles.line]}>
            {cells(
              [
                formatDate(startDate, 'D MMM YY'),
                ...(['weight', 'height', 'head'] as const).map((kind) => grown(growth, kind, { units }) || NONE),
              ],
              type.quiet,
            )}
          </View>
        ))}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  table: { paddingVertical: RfH(4) },
  row: { flexDirection: 'row', gap: RfW(8), paddingVertical: RfH(10) },
  line: { borderTopWidth: 1, borderTopColor: tones.separator },
  cell: { flex: 1, fontVariant: ['tabular-nums'] },
});
