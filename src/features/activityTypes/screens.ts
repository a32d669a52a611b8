import type { Baby } from '@contract/babies';
import { screen } from '@/components/screen';

export const screens = {
  Tracking: screen<{ babyDetails?: Baby }>(() => import('./TrackingScreen')),
  Reorder_activity: screen<{ babyDetails?: Baby }>(() => import('./ReorderActivityScreen')),
};
