import { lazy } from 'react';

export const screens = {
  SeeAllActivityList: lazy(() => import('./SeeAllActivityList')),
};
