import { lazy } from 'react';
import { ROUTE_NAMES } from '@/foundation/routes';

export const screens = {
  Intro: lazy(() => import('./IntroScreen')),
  OnBoarding: lazy(() => import('./OnBoardingScreen')),
  [ROUTE_NAMES.ACTIVITY_UNITES]: lazy(() => import('./ActivityUnitsScreen')),
  [ROUTE_NAMES.CHOOSE_LANGUAGE]: lazy(() => import('./LanguageScreen')),
};
