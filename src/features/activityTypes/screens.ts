import { lazy } from 'react';
import { ROUTE_NAMES } from '@/foundation/routes';

export const screens = {
  [ROUTE_NAMES.TRACKING]: lazy(() => import('./TrackingScreen')),
  [ROUTE_NAMES.REORDER_ACTIVITY]: lazy(() => import('./ReorderActivityScreen')),
};
