import { page } from '@/features/activities/pages';
import type { NeighbourKind } from '@/features/activities/register';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { colors } from '@/foundation/theme';

export const events: NeighbourKind = {
  colors: { [Type.EVENT]: colors.lavenderMist3 },
  add: () => page('EVENT_ADD_EDIT'),
  detail: () => page('EVENTS_HOME'),
};
