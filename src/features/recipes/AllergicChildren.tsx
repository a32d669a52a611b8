import type { Baby } from '@contract/babies';
import { ALLERGY_TYPE } from '@contract/codes';
import type { Recipe } from '@contract/recipes';
import { holdsAllergen } from '@contract/rules/allergies';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { useAllergies } from '@/features/babies/allergies';
import { babyListSelector } from '@/foundation/app/selectors';
import { foodText } from '@/foundation/foods';
import { localize } from '@/foundation/texts';
import { RfW, tones } from '@/foundation/theme';

/** One pot is cooked for all: who must not eat from it, whichever child is the current one. */
export function AllergicChildren({ recipe }: { recipe: Recipe }) {
  const babies = useSelector(babyListSelector) ?? [];
  return babies.map((baby) => <AllergicChild key={baby.id} baby={baby} recipe={recipe} />);
}

function AllergicChild({ baby, recipe }: { baby: Baby; recipe: Recipe }) {
  const foods = [...recipe.allergens, ...recipe.ingredients.map(({ foodItem }) => foodItem.name)];
  const found = useAllergies(baby.id, ALLERGY_TYPE.FOOD).filter((allergy) => holdsAllergen(foods, allergy));
  if (!found.length) return null;
  return (
    <View role="alert" style={styles.row}>
      <Icon name="alert" size={18} color={tones.danger} />
      <CustomText {...type.value} color={tones.danger} style={styles.words}>
        {localize('recipes.notFor', { babyName: baby.firstName, allergens: found.map(foodText).join(', ') })}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  words: { flex: 1 },
});
