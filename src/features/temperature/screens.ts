import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

export const screens = {
  Temperature: screen<LogParams>(() => import('./TemperatureScreen')),
  TemperatureDetails: screen<DetailParams>(() => import('./TemperatureDetails')),
};
