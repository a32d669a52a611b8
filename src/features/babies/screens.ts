import type { Baby } from '@contract/babies';
import type { Id } from '@contract/types';
import { screen } from '@/components/screen';

const lists = () => import('./BabyListScreens');

export const screens = {
  NewBaby: screen<{ updateData?: Baby }>(() => import('./NewBabyScreen')),
  BabyProfile: screen<{ babyId?: Id }>(() => import('./BabyProfileScreen'), ['babyId']),
  BabyIdentificationCardScreen: screen<{ updateData?: Baby }>(() => import('./BabyIdentificationCardScreen')),
  BabiesList: screen(async () => ({ default: (await lists()).BabiesListScreen })),
  BabyList: screen(async () => ({ default: (await lists()).BabyListScreen })),
};
