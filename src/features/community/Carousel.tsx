import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { Strip } from '@/components/layout/Strip';
import { Skeleton } from '@/components/waiting/Skeleton';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';

interface CarouselProps<Row> {
  title: string;
  /** Missing while they are on their way. */
  rows: Row[] | undefined;
  renderCard: (row: Row) => ReactElement;
  onSeeAll?: () => void;
}

/** Groups or members side by side under a heading. Without any there is no heading either. */
export function Carousel<Row extends { id: string | number }>({
  title,
  rows,
  renderCard,
  onSeeAll,
}: CarouselProps<Row>) {
  if (!rows) return <Skeleton bones={BONES} style={styles.bones} />;
  if (!rows.length) return null;
  return (
    <View style={styles.section}>
      <SectionHeading
        title={title}
        action={onSeeAll && localize('community.seeAll')}
        actionLabel={localize('community.seeAllOf', { title })}
        onPress={onSeeAll}
      />
      <Strip>
        {rows.map((row) => (
          <View key={row.id} style={styles.card}>
            {renderCard(row)}
          </View>
        ))}
      </Strip>
    </View>
  );
}

const BONES = [
  { width: '50%' as const, height: 20 },
  {
    flexDirection: 'row' as const,
    gap: RfW(10),
    children: [0, 1, 2].map(() => ({ width: RfW(148), height: RfH(190), borderRadius: RfH(16) })),
  },
];

const styles = StyleSheet.create({
  section: { gap: RfH(8) },
  card: { flexDirection: 'row' }, // all as high as the highest
  bones: { gap: RfH(14), overflow: 'hidden' },
});
