import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Card } from '@/components/layout/Card';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { CustomText, type } from '@/components/words/CustomText';
import { grown } from '@/features/activities/words';
import { NONE } from '@/features/activityDetails/figures';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, shownDate } from '@/foundation/dates';
import { keepUnits } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';

const COLUMNS = [
  ['weight', 'activity.weight'],
  ['height', 'activity.height'],
  ['head', 'activity.head'],
] as const;

/** Four columns have no room for larger letters: then each measure has a line. */
const isTable = LETTER_SCALE < 1.5;

/** All that was measured, day by day; more comes as one scrolls on. */
export function GrowthHistory({ review: { baby, list } }: { review: Review }) {
  const units = useSelector(defaultUnitsSelector);
  if (!list.items.length) return null;
  return (
    <>
      <SectionHeading title={localize('activity.history')} />
      <Card style={styles.table}>
        {isTable && (
          <Cells
            look={type.caption}
            color={tones.quiet}
            texts={['common.date', ...COLUMNS.map(([, name]) => name)].map((key) => localize(key))}
          />
        )}
        {list.items.map(({ id, startDate, growth }) => {
          const date = formatDate(shownDate(startDate, baby), 'D MMM YY');
          const measures = COLUMNS.map(([kind]) => grown(growth, kind, { units }));
          return (
            <View key={id} style={styles.line}>
              {isTable ? (
                <Cells texts={[date, ...measures.map((measure) => measure || NONE)]} />
              ) : (
                <View style={styles.record}>
                  <CustomText {...type.value}>{date}</CustomText>
                  {COLUMNS.map(
                    ([kind, name], at) =>
                      measures[at] && (
                        <CustomText key={kind} {...type.quiet}>
                          {`${localize(name)} ${keepUnits(measures[at])}`}
                        </CustomText>
                      ),
                  )}
                </View>
              )}
            </View>
          );
        })}
      </Card>
    </>
  );
}

interface CellsProps {
  texts: string[];
  look?: typeof type.caption;
  color?: string;
}

const Cells = ({ texts, look = type.quiet, color = colors.secondary }: CellsProps) => (
  <View style={styles.row}>
    {texts.map((text, at) => (
      <CustomText key={at} {...look} color={color} style={styles.cell}>
        {keepUnits(text)}
      </CustomText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  table: { paddingVertical: RfH(4) },
  row: { flexDirection: 'row', gap: RfW(8), paddingVertical: RfH(10) },
  record: { gap: RfH(2), paddingVertical: RfH(10) },
  line: { borderTopWidth: 1, borderTopColor: tones.separator },
  cell: { flex: 1, fontVariant: ['tabular-nums'] },
});
