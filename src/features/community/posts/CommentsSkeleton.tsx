import { Skeleton } from '@/components/waiting/Skeleton';
import { RfH, RfW } from '@/foundation/theme';

const bone = {
  flexDirection: 'row' as const,
  gap: RfW(10),
  children: [
    { width: 40, height: 40, borderRadius: 20 },
    { flex: 1, height: 58 },
  ],
};

/** Comments that are about to come. */
export const CommentsSkeleton = () => (
  <Skeleton bones={[bone, bone, bone]} style={{ gap: RfH(18), paddingTop: RfH(14) }} />
);
