import { onboardingSlice } from '@/features/onboarding/slice';
import { store } from './firstStore';

/** The state of the features comes with the first signed-in screen: one line each. */
store.add(onboardingSlice);
