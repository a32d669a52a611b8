import { page } from '@/features/activities/pages';
import type { NeighbourKind } from '@/features/activities/register';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { colors } from '@/foundation/theme';

export const memories: NeighbourKind = {
  colors: { [Type.MEMORIES]: colors.royalIndigo },
  add: () => page('Memories_Add_Edit'),
  detail: () => page('Memories'),
};
