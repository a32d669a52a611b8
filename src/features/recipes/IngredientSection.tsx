import type { RecipeIngredient } from '@contract/recipes';
import { amountFor } from '@contract/rules/ingredients';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Counter } from '@/components/choices/Counter';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Onward } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { pictureUrl } from '@/foundation/files';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';

export interface Servings {
  /** For so many the amounts are shown. */
  servings: number;
  onServings: (servings: number) => void;
}

interface IngredientSectionProps extends Servings {
  ingredients: RecipeIngredient[];
}

/** What goes into a recipe, for as many as will eat. */
export const IngredientSection = ({ ingredients, servings, onServings }: IngredientSectionProps) => (
  <View style={styles.part}>
    <ServingsRow servings={servings} onServings={onServings} />
    <Card style={styles.card}>
      {ingredients.map((ingredient, at) => (
        <Row key={ingredient.foodItemId} ingredient={ingredient} servings={servings} isFirst={at === 0} />
      ))}
    </Card>
  </View>
);

export const ServingsRow = ({ servings, onServings }: Servings) => (
  <View style={styles.servings}>
    <CustomText {...type.section} role="heading" style={styles.grows}>
      {localize('recipes.forServings', { count: servings })}
    </CustomText>
    <Counter name={localize('recipes.servingsWithoutValue')} value={servings} onChange={onServings} />
  </View>
);

interface RowProps {
  ingredient: RecipeIngredient;
  servings: number;
  isFirst: boolean;
}

function Row({ ingredient, servings, isFirst }: RowProps) {
  const { foodItem, condition } = ingredient;
  const amount = amountFor(servings, ingredient);
  return (
    <Touch
      role="link"
      label={[foodItem.name, condition, amount].filter(Boolean).join(', ')}
      onPress={() => navigate('IngredientDetails', { id: foodItem.id })}
      style={[styles.row, !isFirst && styles.line]}
    >
      <View style={styles.picture}>
        <CustomImage image={pictureUrl(foodItem.image, RfW(26))} width={RfW(26)} />
      </View>
      <View style={styles.words}>
        <CustomText {...type.body} style={styles.name}>
          {foodItem.name}
          {!!condition && <CustomText {...type.quiet}>{` (${condition})`}</CustomText>}
        </CustomText>
        <CustomText {...type.value}>{amount}</CustomText>
      </View>
      <Onward />
    </Touch>
  );
}

const styles = StyleSheet.create({
  part: { gap: RfH(12) },
  servings: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(12) },
  grows: { flex: 1, minWidth: 130 * LETTER_SCALE },
  card: { paddingVertical: 0, paddingHorizontal: RfW(14) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(58), paddingVertical: RfH(8) },
  line: { borderTopWidth: 1, borderTopColor: tones.separator },
  picture: {
    width: RfW(40),
    height: RfW(40),
    borderRadius: RfW(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.trough,
  },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: RfW(10) },
  name: { flex: 1, minWidth: 110 * LETTER_SCALE },
});
