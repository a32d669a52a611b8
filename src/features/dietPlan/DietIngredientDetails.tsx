import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { PicturePage } from '@/components/layout/PicturePage';
import { useParams } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { energy } from './energy';
import { ExampleCard, ExampleNote, sayExample } from './example';
import { PortionPicker } from './PortionPicker';
import { mealData, NUTRIENTS } from './sample';

const entries = mealData.flatMap((meal) => meal.entries);

/** Something of a saved meal: what is in it, and how much of it there is to be. */
export default function DietIngredientDetails() {
  const { food } = useParams<'Diet_Ingredient_Details'>();
  const entry = entries.find((one) => one.food === food) ?? entries[0]!;
  return (
    <PicturePage
      title={localize(entry.food)}
      titleIs="below"
      footer={<RoundedButton title={localize('dietPlan.add')} onPress={sayExample} />}
    >
      <ExampleNote />
      <ExampleCard title={energy(entry.calories)} text={localize(entry.quantity)}>
        <View style={styles.tiles}>
          {NUTRIENTS.map(({ name, title }) => (
            <View key={name} style={styles.tile}>
              <CustomText {...type.value}>{localize('dietPlan.grams', { count: entry.grams[name] })}</CustomText>
              <CustomText {...type.caption}>{localize(title)}</CustomText>
            </View>
          ))}
        </View>
      </ExampleCard>
      <PortionPicker step={0.5} />
    </PicturePage>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(8) },
  tile: {
    flex: 1,
    minWidth: 64 * LETTER_SCALE,
    alignItems: 'center',
    gap: 2,
    paddingVertical: RfH(10),
    borderRadius: RfH(12),
    backgroundColor: tones.tint,
  },
});
