import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

export const screens = {
  Growth: screen<LogParams>(() => import('./GrowthScreen')),
  GrowthDetails: screen<DetailParams>(() => import('./GrowthDetailsScreen')),
};
