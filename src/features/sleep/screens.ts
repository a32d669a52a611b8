import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

export const screens = {
  Sleep: screen<LogParams>(() => import('./SleepScreen')),
  SleepDetail: screen<DetailParams>(() => import('./SleepDetailScreen')),
};
