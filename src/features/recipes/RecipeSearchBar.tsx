import { CustomSearch } from '@/components/entries/CustomSearch';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';

/** Looks like a search, and opens the page that searches: for recipes, or for whatever a meal is made of. */
export const RecipeSearchBar = ({ route = 'recipes' }: { route?: 'recipes' | 'diet' }) =>
  route === 'diet' ? (
    <CustomSearch
      value=""
      placeholder={localize('recipes.whatAreYouLookingFor')}
      onPress={() => navigate('Search_Food_Item')}
    />
  ) : (
    <CustomSearch
      value=""
      placeholder={localize('recipes.searchForRecipes')}
      onPress={() => navigate('RecipeSearchListing', {})}
    />
  );
