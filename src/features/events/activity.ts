import { page } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { colors } from '@/foundation/theme';

/** Not logged as an activity, but opened from the same places. */
export const events: ActivityKind = {
  colors: { [Type.EVENT]: colors.lavenderMist3 },
  add: () => page('EVENT_ADD_EDIT'),
  detail: () => page('EVENTS_HOME'),
};
