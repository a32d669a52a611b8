import { routine } from '@/foundation/store/routine';
import { slice } from '@/foundation/store/slice';

/** Everything is set up: the home screen says welcome, once. */
export const setShowWelcomePopup = routine<{ showWelcomePopup: boolean }>('BABYPROFILE/SHOW_WELCOME_POPPUP');

export const onboardingSlice = slice(
  'onboarding',
  { showWelcomePopup: false },
  { [setShowWelcomePopup.TRIGGER]: (_, { showWelcomePopup }) => ({ showWelcomePopup }) },
);
export const { showWelcomePopupSelector } = onboardingSlice.selectors;
