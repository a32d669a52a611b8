import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

export const screens = {
  DiaperChange: screen<LogParams>(() => import('./DiaperChangeScreen')),
  DiaperChangeDetails: screen<DetailParams>(() => import('./DiaperChangeDetailsScreen')),
};
