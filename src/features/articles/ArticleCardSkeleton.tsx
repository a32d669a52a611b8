import { Skeleton } from '@/components/waiting/Skeleton';
import { RfH, RfW } from '@/foundation/theme';

/** A heading and an article that are about to come. */
export const ArticleCardSkeleton = () => (
  <Skeleton
    style={{ gap: RfH(12) }}
    bones={[
      { width: 130, height: 20 },
      { width: '100%', height: RfW(170), borderRadius: RfH(14) },
      { width: '80%', height: 18 },
      { width: '45%', height: 14 },
    ]}
  />
);
