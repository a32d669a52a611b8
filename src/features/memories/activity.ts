import { page } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { colors } from '@/foundation/theme';

/** Not logged as an activity, but opened from the same places. */
export const memories: ActivityKind = {
  colors: { [Type.MEMORIES]: colors.royalIndigo },
  add: () => page('Memories_Add_Edit'),
  detail: () => page('Memories'),
};
