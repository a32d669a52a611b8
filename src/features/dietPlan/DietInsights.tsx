import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { ChipRow } from '@/components/choices/ChipRow';
import { keyOf } from '@/components/dates/calendarDays';
import { titleOf } from '@/components/dates/period';
import { useToday } from '@/components/dates/useToday';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { NutritionLabel } from '@/features/recipes/NutritionLabel';
import { useRecipe } from '@/features/recipes/useRecipe';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { BarChart } from './BarChart';
import { energy, energyOf } from './energy';
import { ExampleCard, ExampleNote } from './example';
import { FoodRow } from './FoodRow';
import { slotTitle } from './MealCard';
import { DAY, mealPlanData, NUTRIENTS, WEEK } from './sample';

/** The recipe whose nutrients stand for those of the day. */
const EXAMPLE = 477;
const ALL = 'all';
const SHARE = DAY.eaten / DAY.planned;
const TOTAL = WEEK.reduce((sum, calories) => sum + calories, 0);

/** What a day's food amounts to. */
export default function DietInsights() {
  const { day: asked } = useParams<'Diet_Insights'>();
  const day = asked && dayjs(asked).isValid() ? asked : keyOf();
  const today = useToday();
  return (
    <Screen
      header={<CustomHeader titleText={`${titleOf({ mode: 'day', day }, today)} - ${localize('dietPlan.insights')}`} />}
      contentStyle={styles.page}
    >
      <ExampleNote />
      <ExampleCard picture="calories_budget" title={localize('dietPlan.yourCalorieBudget')}>
        <View style={styles.budget}>
          <ProgressRing value={SHARE} size={RfH(84)} color={colors.skyBurst}>
            <CustomText {...type.value}>{Math.round(100 * SHARE)}%</CustomText>
          </ProgressRing>
          <CustomText {...type.section} style={styles.grows}>
            {energyOf(DAY)}
          </CustomText>
        </View>
      </ExampleCard>
      <ExampleCard picture="icon_macronutrients" title={localize('dietPlan.macronutrientsBreakup')}>
        {NUTRIENTS.map(({ title, color, eaten, planned }) => (
          <View key={title} style={styles.nutrient}>
            <View style={styles.line}>
              <CustomText {...type.value} style={styles.grows}>
                {localize(title)}
              </CustomText>
              <CustomText {...type.quiet}>{localize('dietPlan.gramsOf', { eaten, planned })}</CustomText>
            </View>
            <View style={[styles.track, { backgroundColor: getColorWithOpacity(colors[color], 0.2) }]}>
              <View style={[styles.track, { width: `${(100 * eaten) / planned}%`, backgroundColor: colors[color] }]} />
            </View>
          </View>
        ))}
      </ExampleCard>
      <Foods />
      <Nutrients />
      <ExampleCard picture="iconInsight" title={localize('dietPlan.weeklyTrends')}>
        <View style={styles.line}>
          {[
            { title: 'dietPlan.weeklyTotal', calories: TOTAL },
            { title: 'dietPlan.averagePerDay', calories: Math.round(TOTAL / WEEK.length) },
          ].map(({ title, calories }) => (
            <View key={title} style={styles.grows}>
              <CustomText {...type.section}>{energy(calories)}</CustomText>
              <CustomText {...type.quiet}>{localize(title)}</CustomText>
            </View>
          ))}
        </View>
        <BarChart
          highest={2000}
          bars={WEEK.map((value, at) => ({
            value,
            label: formatDate(dayjs(day).add(at + 1 - WEEK.length, 'day'), 'ddd'),
          }))}
        />
      </ExampleCard>
    </Screen>
  );
}

/** What was eaten, in all or in one of the meals. */
function Foods() {
  const [meal, setMeal] = useState<string>(ALL);
  const eaten = mealPlanData.filter(({ slug }) => meal === ALL || slug === meal).flatMap(({ entries }) => entries);
  return (
    <ExampleCard picture="icon_foodItem" title={localize('dietPlan.foodItem')}>
      <ChipRow
        isInMargins
        label={localize('dietPlan.foodItem')}
        items={[
          { value: ALL, title: localize('dietPlan.allMeals') },
          ...mealPlanData.map((slot) => ({ value: slot.slug as string, title: slotTitle(slot) })),
        ]}
        selected={meal}
        onPress={setMeal}
      />
      <View>
        {eaten.map(({ time, food, quantity, calories }) => (
          <FoodRow key={time} title={localize(food)} text={localize(quantity)} calories={calories} />
        ))}
        {!eaten.length && <CustomText {...type.quiet}>{localize('dietPlan.nothingEaten')}</CustomText>}
      </View>
    </ExampleCard>
  );
}

function Nutrients() {
  const { recipe, isLoading, reload } = useRecipe(EXAMPLE);
  if (isLoading && !recipe) return <ListViewSkeleton lines={1} height={RfH(320)} />;
  return (
    <ExampleCard picture="icon_micronutrients" title={localize('dietPlan.MicronutrientsBreakup')} text={recipe?.name}>
      {recipe ? (
        <NutritionLabel
          nutrition={recipe.nutrition}
          title={localize('recipes.amountInServings', { count: 1 })}
          isForChild={false}
        />
      ) : (
        <LoadFailed onRetry={reload} />
      )}
    </ExampleCard>
  );
}

const styles = StyleSheet.create({
  page: { gap: RfH(16) },
  budget: { flexDirection: 'row', alignItems: 'center', gap: RfW(16) },
  grows: { flex: 1 },
  nutrient: { gap: RfH(6) },
  line: { flexDirection: 'row', alignItems: 'center', gap: RfW(10) },
  track: { height: 8, borderRadius: 4 },
});
