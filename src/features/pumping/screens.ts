import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

export const screens = {
  Pumping: screen<LogParams>(() => import('./PumpingScreen')),
  PumpingDetail: screen<DetailParams>(() => import('./PumpingDetailScreen')),
};
