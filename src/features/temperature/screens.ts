import { screen } from '@/components/screen';
import type { LogParams } from '@/features/activityLog/log';

export const screens = {
  Temperature: screen<LogParams>(() => import('./TemperatureScreen')),
};
