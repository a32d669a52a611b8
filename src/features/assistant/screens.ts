import { screen } from '@/components/screen';

export const screens = {
  AskKivo: screen(() => import('./AskKivoScreen')),
  AskKivoHistory: screen(() => import('./AskKivoHistoryScreen')),
};
