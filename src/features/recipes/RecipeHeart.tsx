import { FavouriteButton } from '@/components/buttons/FavouriteButton';
import { localize } from '@/foundation/texts';
import type { RecipeSummary } from './documents';
import { useRecipeMark } from './useFavouriteRecipes';

interface RecipeHeartProps {
  recipe: RecipeSummary;
  /** On a picture it stands on a disc of its own. */
  isOnPicture?: boolean;
}

/** Makes a recipe a favourite, or takes that back: the same heart wherever the recipe is shown. */
export function RecipeHeart({ recipe, isOnPicture = false }: RecipeHeartProps) {
  const [isMarked, mark] = useRecipeMark(recipe);
  return (
    <FavouriteButton
      isOn={isMarked}
      isOnPicture={isOnPicture}
      label={localize('recipes.favourite', { name: recipe.name })}
      onPress={() => mark(!isMarked)}
    />
  );
}
