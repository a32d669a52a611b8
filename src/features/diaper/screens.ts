import { onDemand } from '@/components/onDemand';

export const screens = {
  DiaperChange: onDemand(() => import('./DiaperChangeScreen')),
  DiaperChangeDetails: onDemand(() => import('./DiaperChangeDetailsScreen')),
};
