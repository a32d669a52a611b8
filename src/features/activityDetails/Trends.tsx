import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { titleOf } from '@/components/dates/period';
import { useToday } from '@/components/dates/useToday';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import type { Trend } from '@/features/activities/register';
import { activityName } from '@/features/activities/visual';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { chunk } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { rowsOf } from './figures';
import type { Review } from './useActivityDetails';

/** What a period comes to, in a few figures. */
export function Trends({ review }: { review: Review }) {
  const { kind, type: activity, color, baby, period, details, isEmpty, hasFailed } = review;
  const units = useSelector(defaultUnitsSelector);
  const about = `${kind.tracked?.title ?? activityName(activity)}: ${titleOf(period, useToday())}`;
  if (isEmpty || hasFailed || !kind.trends) return null;
  const summary = details?.summaryData;
  const trends = kind.trends(rowsOf(summary?.results), { units, baby });
  return (
    <View style={styles.block}>
      <SectionHeading title={localize('teething.summary')} text={about} />
      <TrendTiles trends={trends} color={color} isLoading={!summary} />
    </View>
  );
}

interface TrendTilesProps {
  trends: Trend[];
  color: string;
  isLoading?: boolean;
}

export function TrendTiles({ trends, color, isLoading = false }: TrendTilesProps) {
  const backgroundColor = getColorWithOpacity(color, 0.12);
  return (
    <View style={styles.block}>
      {chunk(trends, 2).map((row) => (
        <View key={row[0]!.label} style={styles.row}>
          {row.map(({ label, value, picture }) => (
            <View key={label} style={[styles.tile, { backgroundColor }]}>
              <View style={styles.words}>
                <CustomText {...type.caption}>{localize(label)}</CustomText>
                {isLoading ? (
                  <Skeleton bones={[{ width: RfW(70), height: RfH(15), marginTop: 3 }]} />
                ) : (
                  <CustomText {...type.value} style={styles.value}>
                    {value}
                  </CustomText>
                )}
              </View>
              <CustomImage image={images[picture]} width={24} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: RfH(10) },
  row: { flexDirection: 'row', gap: RfW(10) },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(6),
    minHeight: RfH(62),
    paddingHorizontal: RfW(12),
    paddingVertical: RfH(10),
    borderRadius: RfH(14),
  },
  words: { flex: 1, gap: RfH(3) },
  value: { fontVariant: ['tabular-nums'] },
});
