import type { Baby } from '@contract/babies';
import { screen } from '@/components/screen';

export const screens = {
  AskKivo: screen<{ babyDetails?: Baby } | undefined>(() => import('./AskKivoScreen')),
  AskKivoHistory: screen(() => import('./AskKivoHistoryScreen')),
};
