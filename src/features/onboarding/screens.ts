import { lazy } from 'react';

export const screens = {
  Intro: lazy(() => import('./IntroScreen')),
};
