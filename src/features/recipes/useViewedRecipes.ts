import { useState } from 'react';
import { useInFront } from '@/components/navigation';
import { viewedRecipes } from './recipes';
import { useRecipes } from './useRecipes';

/** What was opened lately. The first one waits until the page is opened again: the place that somebody comes back to stays. */
export function useViewedRecipes() {
  const [ids, setIds] = useState(viewedRecipes);
  useInFront(() => setIds((before) => (before.length ? viewedRecipes() : before)));
  const { recipes, isLoading } = useRecipes({ ids, size: ids.length }, !ids.length);
  const [known, setKnown] = useState(recipes);
  if (recipes && recipes !== known) setKnown(recipes); // until then the others stay in sight
  return { recipes: known && ids.flatMap((id) => known.find((recipe) => recipe.id === id) ?? []), isLoading };
}
