import { page } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { colors } from '@/foundation/theme';

/** Not logged as an activity, but opened from the same places. */
export const appointments: ActivityKind = {
  colors: { [Type.APPOINTMENT]: colors.cornflowerBlue },
  add: () => page('APPOINTMENTS_ADD_EDIT'),
  detail: () => page('Appointments'),
};
