import { lazy } from 'react';

export const screens = {
  Sleep: lazy(() => import('./SleepScreen')),
  SleepDetail: lazy(() => import('./SleepDetailScreen')),
};
