import { onDemand } from '@/components/onDemand';
import { ROUTE_NAMES } from '@/foundation/routes';

export const screens = {
  [ROUTE_NAMES.TRACKING]: onDemand(() => import('./TrackingScreen')),
  [ROUTE_NAMES.REORDER_ACTIVITY]: onDemand(() => import('./ReorderActivityScreen')),
};
