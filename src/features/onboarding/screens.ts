import { lazy } from 'react';
import { ROUTE_NAMES } from '@/foundation/routes';
import IntroScreen from './IntroScreen';

export const screens = {
  Intro: IntroScreen, // what a new visitor sees first is there at once
  OnBoarding: lazy(() => import('./OnBoardingScreen')),
  AddCaregiver: lazy(async () => ({ default: (await import('./CaregiverScreen')).AddCaregiverScreen })),
  [ROUTE_NAMES.ACTIVITY_UNITES]: lazy(() => import('./ActivityUnitsScreen')),
  [ROUTE_NAMES.CHOOSE_LANGUAGE]: lazy(() => import('./LanguageScreen')),
};
