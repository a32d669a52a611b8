import { BANNER_SCREEN, BANNER_PLACEMENT as Placement, RECIPE_CATEGORY } from '@contract/codes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { FloatingActionButton, ROOM_FOR_BUTTON } from '@/components/buttons/FloatingActionButton';
import { Touch } from '@/components/buttons/Touch';
import { useDay } from '@/components/dates/useDay';
import { Later } from '@/components/layout/Later';
import { Screen } from '@/components/layout/Screen';
import { useTabBar } from '@/components/layout/tabBar';
import { VirtualizedList } from '@/components/layout/VirtualizedList';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { CustomDynamicHeaderForBaby } from '@/features/babies/CustomDynamicHeaderForBaby';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { CategoryRow } from '@/features/recipes/CategoryRow';
import { FoodArticles } from '@/features/recipes/FoodArticles';
import { useCategories } from '@/features/recipes/useRecipe';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { AddItemModal } from './AddItemModal';
import { DayStepper } from './DayStepper';
import { ExampleNote, sayExample } from './example';
import { FoodTrackingCard } from './FoodTrackingCard';
import { Goals } from './Goals';
import { MealCard } from './MealCard';
import { MealMenu } from './MealMenu';
import { PopularRecipes } from './PopularRecipes';
import { SaveMealModal } from './SaveMealModal';
import { type MealEntryRecord, mealPlanData } from './sample';
import { WaterIntake } from './WaterIntake';

/** A day of meals as an example, and recipes to make real ones from. */
export default function DietPlanHomeScreen() {
  const [day, show] = useDay();
  const [entry, setEntry] = useState<MealEntryRecord>();
  const [isAdding, setAdding] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const { categories, isLoading } = useCategories();
  const onScroll = useTabBar();
  const banner = (section: string) => (
    <BannerComponent screen_name={BANNER_SCREEN.FOOD_DIET_DASHBOARD} section={section} />
  );
  return (
    <Screen
      scrolls={false}
      header={
        <CustomDynamicHeaderForBaby
          subHeaderExist
          customActivityImage={images.ic_foodDietPlan}
          subHeaderTitle={localize('more.foodAndDietPlan')}
          subHeaderText={localize('dietPlan.anExample')}
        />
      }
    >
      <VirtualizedList onScroll={onScroll} contentContainerStyle={styles.page}>
        <View style={styles.parts}>
          <ExampleNote />
          <Ways day={day} />
          <DayStepper day={day} onDay={show} />
          <FoodTrackingCard />
          {mealPlanData.map((slot) => (
            <MealCard
              key={slot.slug}
              slot={slot}
              onMenu={setEntry}
              onAdd={() => navigate('Food_Item_Screen', { slot: slot.slug })}
              onSave={() => setSaving(true)}
            />
          ))}
          {banner(Placement.MID)}
          <Goals />
          <WaterIntake />
          <Later>
            {(!!categories || !isLoading) && <PopularRecipes categories={categories ?? []} />}
            <CategoryRow
              title={localize('recipes.dietaryPreferences')}
              type={RECIPE_CATEGORY.DIETARY_PREFERENCE}
              categories={categories}
              isLoading={isLoading}
            />
            <FoodArticles />
            {banner(Placement.BOTTOM)}
          </Later>
        </View>
      </VirtualizedList>
      <FloatingActionButton onPress={() => setAdding(true)} label={localize('dietPlan.add')} />
      <AddItemModal visible={isAdding} onClose={() => setAdding(false)} />
      <MealMenu entry={entry} onClose={() => setEntry(undefined)} />
      <SaveMealModal
        visible={isSaving}
        onClose={() => setSaving(false)}
        onDone={() => {
          navigate('Saved_Meals');
          sayExample();
        }}
      />
    </Screen>
  );
}

/** To the other pages about food. */
const Ways = ({ day }: { day: string }) => (
  <View style={styles.ways}>
    {[
      { title: 'dietPlan.insights', picture: images.iconInsight, open: () => navigate('Diet_Insights', { day }) },
      { title: 'recipes.recipes', picture: images.chefHat, open: () => navigate('Recipes') },
      { title: 'dietPlan.savedMeals', picture: images.save_meal, open: () => navigate('Saved_Meals') },
    ].map(({ title, picture, open }) => (
      <Touch key={title} role="link" onPress={open} style={styles.way}>
        <CustomImage image={picture} width={RfH(26)} />
        <CustomText {...type.value} style={styles.middle}>
          {localize(title)}
        </CustomText>
      </Touch>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: RfW(16), paddingTop: RfH(8), paddingBottom: ROOM_FOR_BUTTON },
  parts: { gap: RfH(16) },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  way: {
    flex: 1,
    minWidth: 92 * LETTER_SCALE,
    minHeight: RfH(84),
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(6),
    padding: RfW(8),
    borderRadius: RfH(16),
    backgroundColor: tones.tint,
  },
  middle: { textAlign: 'center' },
});
