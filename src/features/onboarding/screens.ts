import type { BabyAccess } from '@contract/access';
import type { Baby } from '@contract/babies';
import { screen, screenAtOnce } from '@/components/screen';
import IntroScreen from './IntroScreen';

interface OnBoardingParams {
  isCareGiver?: boolean;
  careGiverEditdata?: BabyAccess;
  /** Whom the access is for; else the baby whose profile was opened last. */
  babyDetails?: Baby;
}

interface ActivityUnitsParams {
  babyDetails?: Baby;
  showsRegionView?: boolean;
  /** The route that asks for the region; appointments go on to their own question. */
  navigateFrom?: string;
  appointmentId?: string;
}

export const screens = {
  Intro: screenAtOnce(IntroScreen), // what a new visitor sees first is there at once
  OnBoarding: screen<OnBoardingParams>(() => import('./OnBoardingScreen')),
  ActivityUnits: screen<ActivityUnitsParams>(() => import('./ActivityUnitsScreen')),
  ChooseLanguage: screen(() => import('./LanguageScreen')),
};
