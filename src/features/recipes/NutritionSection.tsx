import type { Nutrition } from '@contract/recipes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { ServingsRow } from './IngredientSection';
import { NutritionLabel } from './NutritionLabel';
import { lastsFor, type Motion, withUnit } from './nutrition';
import { cookingTime } from './recipes';

interface NutritionSectionProps {
  nutrition: Nutrition;
  /** For so many it will be cooked, once somebody has said so. */
  chosen?: number;
}

/** What is in a recipe: in what one child eats at first, as the percentages are those of one child's day. */
export function NutritionSection({ nutrition, chosen = 1 }: NutritionSectionProps) {
  const [servings, setServings] = useState(chosen);
  return (
    <View style={styles.part}>
      <ServingsRow servings={servings} onServings={setServings} />
      <CustomText {...type.quiet}>
        {localize('recipes.servingSize', {
          size: [withUnit(nutrition.servingWeight), nutrition.servingAmount].filter(Boolean).join(', '),
        })}
      </CustomText>
      <NutritionLabel
        nutrition={nutrition}
        servings={servings}
        title={localize('recipes.amountInServings', { count: servings })}
      />
      {nutrition.calories > 0 && <Energy calories={nutrition.calories} />}
    </View>
  );
}

const MOTIONS: [motion: Motion, picture: string][] = [
  ['walking', 'ic_walk'],
  ['running', 'ic_running'],
  ['cycling', 'ic_cycling'],
];

const Energy = ({ calories }: { calories: number }) => (
  <View style={styles.energy}>
    <CustomText {...type.value} role="heading">
      {localize('recipes.howLongItTakeToBurnCalories', { calories })}
    </CustomText>
    <View style={styles.tiles}>
      {MOTIONS.map(([motion, picture]) => (
        <View key={motion} style={styles.tile}>
          <CustomImage image={images[picture]} width={RfH(30)} />
          <CustomText {...type.caption}>{localize(`recipes.${motion}`)}</CustomText>
          <CustomText {...type.value} style={styles.middle}>
            {cookingTime(lastsFor(calories, motion))}
          </CustomText>
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  part: { gap: RfH(12) },
  energy: { gap: RfH(14), padding: RfW(16), borderRadius: RfH(16), backgroundColor: tones.trough },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  tile: { flex: 1, minWidth: 84 * LETTER_SCALE, alignItems: 'center', gap: RfH(4) },
  middle: { textAlign: 'center' },
});
