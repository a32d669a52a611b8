import { type ComponentType, lazy } from 'react';

/** What lives beside the screens, like sheets that open over any of them by a flag in the store: one line a feature. */
export const overlays: ComponentType[] = [
  lazy(() => import('@/features/activities/CustomModal')),
  lazy(() => import('@/features/timers/TimerDisplays')),
];
