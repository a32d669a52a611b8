import { BANNER_PLACEMENT, BANNER_SCREEN, RECIPE_CATEGORY } from '@contract/codes';
import type { RecipeCategory } from '@contract/recipes';
import { StyleSheet } from 'react-native';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Later } from '@/components/layout/Later';
import { Screen } from '@/components/layout/Screen';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { Together } from '@/components/waiting/Together';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { useAsked, WRITTEN_BY_EDITORS } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { Invitation } from './AskKivo';
import { CategoryRow } from './CategoryRow';
import { GET_HOME_PAGE_RECIPES, type RecipeSummary } from './documents';
import { FoodArticles } from './FoodArticles';
import { NewestRecipes } from './NewestRecipes';
import { RecipeList, WIDE_CARD } from './RecipeList';
import { RecipeSearchBar } from './RecipeSearchBar';
import { useFavouriteRecipes } from './useFavouriteRecipes';
import { useCategories } from './useRecipe';
import { useRecipes } from './useRecipes';
import { useViewedRecipes } from './useViewedRecipes';

/** Everything there is to cook. */
export default function RecipesHomeScreen() {
  const popular = useRecipes({ sortBy: 'viewCount' });
  const { categories, isLoading, hasFailed, reload } = useCategories();
  const home = useAsked(GET_HOME_PAGE_RECIPES, {}, WRITTEN_BY_EDITORS);
  const groups = groupsOf(categories, home.data?.nutrition_recipe_getHomePageRecipes.results);
  const { marked: favourites } = useFavouriteRecipes();
  const viewed = useViewedRecipes();

  const row = { categories, isLoading };
  const groupLists = (from: number, to: number) =>
    groups
      .slice(from, to)
      .map(({ category, recipes }, at) => (
        <RecipeList
          key={category.uid}
          title={category.name}
          above={String(category.uid)}
          recipes={recipes}
          isStrip
          width={at === 0 ? WIDE_CARD : undefined}
          texts={at === 0 && from > 0 ? 'over' : 'below'}
        />
      ));
  function retry() {
    reload();
    home.reload();
    popular.reload();
  }
  const frame = { header: <CustomHeader titleText={localize('recipes.recipes')} />, contentStyle: styles.page };
  if (!categories && hasFailed && !isLoading) {
    return (
      <Screen {...frame}>
        <LoadFailed onRetry={retry} />
      </Screen>
    );
  }
  return (
    <Screen {...frame}>
      <RecipeSearchBar />
      <Together
        answers={[
          { data: categories, hasFailed },
          { data: popular.recipes, hasFailed: popular.hasFailed },
        ]}
        skeleton={<ListViewSkeleton lines={4} height={RfH(150)} />}
      >
        <BannerComponent screen_name={BANNER_SCREEN.RECIPE_DASHBOARD} section={BANNER_PLACEMENT.TOP} />
        <CategoryRow title={localize('recipes.mealType')} type={RECIPE_CATEGORY.MEAL_TYPE} {...row} />
        <RecipeList title={localize('recipes.popularRecipes')} isStrip {...popular} />
        <CategoryRow
          title={localize('recipes.cuisines')}
          type={RECIPE_CATEGORY.CUISINE}
          shape="picture"
          hasSeeAll
          {...row}
        />
      </Together>
      <Later>
        <CategoryRow
          title={localize('recipes.dietaryPreferences')}
          type={RECIPE_CATEGORY.DIETARY_PREFERENCE}
          {...row}
        />
        <RecipeList title={localize('recipes.recipesYouViewed')} isStrip {...viewed} />
        {groupLists(0, 3)}
        <FoodArticles />
        <RecipeList title={localize('recipes.myFavouriteRecipes')} recipes={favourites} isStrip width={WIDE_CARD} />
        {groupLists(3, 6)}
        {!!categories && <Invitation />}
        <NewestRecipes title={localize('recipes.recentRecipes')} />
      </Later>
    </Screen>
  );
}

interface Group {
  category: RecipeCategory;
  recipes: RecipeSummary[];
}

/** The kinds of recipes that the home page shows, each with its own. */
function groupsOf(categories: RecipeCategory[] = [], recipes: RecipeSummary[] = []): Group[] {
  return categories
    .filter(({ metaData }) => metaData?.showOnHomePage)
    .sort((one, other) => one.order - other.order)
    .map((category) => ({
      category,
      recipes: recipes.filter((recipe) => recipe.categories.some(({ id }) => id === category.id)).slice(0, IN_GROUP),
    }))
    .filter((group) => group.recipes.length > 0);
}
const IN_GROUP = 8;

const styles = StyleSheet.create({ page: { gap: RfH(26) } });
