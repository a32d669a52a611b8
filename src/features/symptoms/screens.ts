import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

export const screens = {
  AddSymptoms: screen<LogParams>(() => import('./AddSymptomsScreen')),
  SymptomsDetail: screen<DetailParams>(() => import('./SymptomsDetail')),
};
