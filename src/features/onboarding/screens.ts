import { onDemand } from '@/components/onDemand';
import { ROUTE_NAMES } from '@/foundation/routes';
import IntroScreen from './IntroScreen';

export const screens = {
  Intro: IntroScreen, // what a new visitor sees first is there at once
  OnBoarding: onDemand(() => import('./OnBoardingScreen')),
  AddCaregiver: onDemand(async () => ({ default: (await import('./CaregiverScreen')).AddCaregiverScreen })),
  [ROUTE_NAMES.ACTIVITY_UNITES]: onDemand(() => import('./ActivityUnitsScreen')),
  [ROUTE_NAMES.CHOOSE_LANGUAGE]: onDemand(() => import('./LanguageScreen')),
};
