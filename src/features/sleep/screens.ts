import { onDemand } from '@/components/onDemand';

export const screens = {
  Sleep: onDemand(() => import('./SleepScreen')),
  SleepDetail: onDemand(() => import('./SleepDetailScreen')),
};
