import { useState } from 'react';
import { useInFront } from '@/components/navigation';
import { viewedRecipes } from './recipes';

/** What was opened lately. The first one waits until the page is opened again: the place that somebody comes back to stays. */
export function useViewedRecipes() {
  const [viewed, setViewed] = useState(viewedRecipes);
  useInFront(() => setViewed((before) => (before.length ? viewedRecipes() : before)));
  return viewed;
}
