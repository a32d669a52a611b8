import { lazy, Suspense } from 'react';
import { ArticleCardSkeleton } from './ArticleCardSkeleton';
import type { ArticleStripProps } from './ArticleStrip';

/** Articles are never what a parent came for: a page stands without them, too. */
const Nothing = (_: ArticleStripProps) => <></>;
const ArticleStrip = lazy(() => import('./ArticleStrip').catch(() => ({ default: Nothing })));

/** Articles side by side, on screens about something else: what they need is fetched when the page is there. */
export const ArticleCard = (props: ArticleStripProps) => (
  <Suspense fallback={<ArticleCardSkeleton />}>
    <ArticleStrip {...props} />
  </Suspense>
);
