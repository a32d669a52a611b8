import type { RecipeSearch } from '@contract/recipes';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { localize } from '@/foundation/texts';
import { RecipeList } from './RecipeList';
import { useRecipes } from './useRecipes';

interface NewestRecipesProps {
  title: string;
  /** Uids: recipes that carry at least one of them. */
  categoryUIds?: RecipeSearch['categoryUIds'];
}

/** The newest recipes, and more of them at a press. */
export function NewestRecipes({ title, categoryUIds }: NewestRecipesProps) {
  const { recipes, isLoading, hasFailed, hasMore, more, reload } = useRecipes({ categoryUIds });
  if (!recipes && hasFailed && !isLoading) return <LoadFailed onRetry={reload} />;
  return (
    <RecipeList
      title={title}
      recipes={recipes}
      isLoading={isLoading}
      above={categoryUIds?.[0]}
      footer={
        hasMore && (
          <RoundedButton look="outline" title={localize('common.loadMore')} loader={isLoading} onPress={more} />
        )
      }
    />
  );
}
