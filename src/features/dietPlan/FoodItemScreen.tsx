import { BANNER_SCREEN, BANNER_PLACEMENT as Placement } from '@contract/codes';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { RecipeSearchBar } from '@/features/recipes/RecipeSearchBar';
import { localize } from '@/foundation/texts';
import { AddExample, ExampleCard, ExampleNote } from './example';
import { FoodRow } from './FoodRow';
import { slotTitle } from './MealCard';
import { itemData, mealPlanData } from './sample';

/** What could be eaten at one of the day's meals. */
export default function FoodItemScreen() {
  const { slot } = useParams<'Food_Item_Screen'>();
  const meal = mealPlanData.find(({ slug }) => slug === slot) ?? mealPlanData[0]!;
  return (
    <Screen header={<CustomHeader titleText={slotTitle(meal)} />}>
      <ExampleNote />
      <RecipeSearchBar route="diet" />
      <BannerComponent screen_name={BANNER_SCREEN.BABY_DASHBOARD} section={Placement.TOP} />
      {itemData.map(({ list, title, foods, calories }) => (
        <ExampleCard key={list} title={localize(list)}>
          <FoodRow
            title={localize(title)}
            text={localize(foods)}
            calories={calories}
            action={<AddExample title={localize(title)} />}
          />
        </ExampleCard>
      ))}
    </Screen>
  );
}
