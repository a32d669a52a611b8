import type { Nutrient, Nutrition, SingleNutrient } from '@contract/recipes';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { figure, nutrientName, percentOf, withUnit } from './nutrition';

interface NutritionLabelProps {
  nutrition?: Nutrition | null;
  /** Every figure is that of so many servings. */
  servings?: number;
  /** What the figures are for: "Amount in 4 servings". */
  title: string;
  /** How much of a child's day it is stands beside each. */
  isForChild?: boolean;
}

const ROWS: [field: SingleNutrient, title: string, isPart?: true][] = [
  ['fats_total', 'recipes.totalFat'],
  ['fats_saturated', 'recipes.saturatedFat', true],
  ['fats_trans', 'recipes.transFat', true],
  ['fats_polyunsaturated', 'recipes.polyunsaturatedFat', true],
  ['fats_monounsaturated', 'recipes.monounsaturatedFat', true],
  ['cholesterol', 'recipes.cholestrol'],
  ['sodium', 'recipes.sodium'],
  ['carbohydrates_total', 'recipes.totalCarbohydrates'],
  ['carbohydrates_fiber', 'recipes.dietaryFiber', true],
  ['carbohydrates_sugars_total', 'recipes.sugars', true],
  ['protein', 'recipes.protein'],
];

const NOTES = ['recipes.nutritionInformation', 'recipes.informationRestriction'];

/** What is in a recipe or a food, as it stands on packs. */
export function NutritionLabel({ nutrition, servings = 1, title, isForChild = true }: NutritionLabelProps) {
  const { vitamins = [], minerals = [], glycemicIndex } = nutrition ?? {};
  const row = { servings, isForChild };
  return (
    <Card style={styles.label}>
      <CustomText {...type.quiet}>{title}</CustomText>
      <View style={styles.row}>
        <CustomText {...type.section}>{localize('recipes.calories')}</CustomText>
        <CustomText fontSize={responsiveFontSize(34)} fontFamily={fonts.fontSemibold} color={colors.secondary}>
          {figure((nutrition?.calories ?? 0) * servings)}
          <CustomText {...type.quiet}> kcal</CustomText>
        </CustomText>
      </View>
      {isForChild && (
        <CustomText {...type.caption} style={styles.head}>
          {localize('recipes.dailyValue')}
        </CustomText>
      )}
      {ROWS.map(([field, name, isPart]) => (
        <Row key={field} name={localize(name)} isPart={isPart} nutrient={nutrition?.[field]} {...row} />
      ))}
      {[...vitamins, ...minerals]
        .filter(({ name }) => name)
        .map((nutrient, at) => (
          <Row key={nutrient.name} name={nutrientName(nutrient.name)} nutrient={nutrient} {...row} isThick={at === 0} />
        ))}
      {!!glycemicIndex && (
        <View style={[styles.row, styles.thick]}>
          <CustomText {...type.value}>{localize('recipes.glycemicIndex')}</CustomText>
          <CustomText {...type.value}>{glycemicIndex}</CustomText>
        </View>
      )}
      <View style={[styles.notes, styles.thick]}>
        {(isForChild ? ['recipes.dailyValuesbasedOn', ...NOTES] : NOTES).map((note) => (
          <CustomText key={note} {...type.caption}>
            {localize(note)}
          </CustomText>
        ))}
      </View>
    </Card>
  );
}

interface RowProps {
  name: string;
  nutrient?: Nutrient;
  servings: number;
  isForChild: boolean;
  /** Of the row above. */
  isPart?: boolean;
  isThick?: boolean;
}

const Row = ({ name, nutrient, servings, isForChild, isPart = false, isThick = false }: RowProps) => (
  <View style={[styles.row, isThick ? styles.thick : styles.thin, isPart && styles.part]}>
    <CustomText {...(isPart ? type.body : type.value)} style={styles.name}>
      {name}
      {nutrient && (
        <CustomText
          {...type.quiet}
        >{`  ${withUnit(`${figure(nutrient.value * servings)} ${nutrient.unit}`)}`}</CustomText>
      )}
    </CustomText>
    {isForChild && <CustomText {...type.value}>{percentOf(nutrient, servings)}</CustomText>}
  </View>
);

const styles = StyleSheet.create({
  label: { gap: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: RfW(10),
    paddingVertical: RfH(9),
  },
  name: { flex: 1 },
  part: { marginLeft: RfW(16) },
  head: { textAlign: 'right', paddingVertical: RfH(6), borderTopWidth: 4, borderTopColor: tones.separator },
  thin: { borderTopWidth: 1, borderTopColor: tones.separator },
  thick: { borderTopWidth: 4, borderTopColor: tones.separator },
  notes: { gap: RfH(6), paddingTop: RfH(12) },
});
