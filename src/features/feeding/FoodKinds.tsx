import type { Term } from '@contract/content';
import type { Id } from '@contract/types';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { columnWidth, tilesInRow } from '@/components/choices/Choices';
import { Card } from '@/components/layout/Card';
import { FormHeading } from '@/components/layout/FormRows';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { termText } from '@/features/activities/terms';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';

/** Where to look for what the baby ate. */
export const FoodKinds = ({ kinds, onPress }: { kinds: Term[]; onPress: (kind: Id) => void }) => (
  <Card style={styles.card}>
    <FormHeading title={localize('alert.selectFoodItem')} />
    <View style={styles.tiles}>
      {kinds.map(({ id, slug, image }) => (
        <Touch key={id} onPress={() => onPress(id)} style={styles.tile}>
          <CustomImage image={image} width={RfH(34)} />
          <CustomText {...type.quiet} color={colors.secondary} style={styles.title}>
            {termText(slug)}
          </CustomText>
        </Touch>
      ))}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { paddingTop: RfH(4) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  tile: {
    width: columnWidth(tilesInRow(3), 3.4),
    minHeight: RfH(84),
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(6),
    padding: RfW(8),
    borderRadius: RfH(16),
    backgroundColor: tones.tint,
  },
  title: { textAlign: 'center' },
});
