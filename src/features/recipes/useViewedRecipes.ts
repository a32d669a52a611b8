import { useState } from 'react';
import { useInFront } from '@/components/navigation';
import { viewedRecipes } from './recipes';
import { useRecipes } from './useRecipes';

/** What was opened lately, also on the way back from it. */
export function useViewedRecipes() {
  const [ids, setIds] = useState(viewedRecipes);
  useInFront(() => setIds(viewedRecipes()));
  const { recipes, isLoading } = useRecipes({ ids, size: ids.length }, !ids.length);
  const [known, setKnown] = useState(recipes);
  if (recipes && recipes !== known) setKnown(recipes); // until then the others stay in sight
  return { recipes: known && ids.flatMap((id) => known.find((recipe) => recipe.id === id) ?? []), isLoading };
}
