// Written by `npm run pictures`.
import type { AnimationObject } from 'lottie-react-native';

export type Animation = AnimationObject;

export const animations = {
  'lottie-alert1': require('./animations/lottie-alert1.json') as Animation,
  'lottie-alert': require('./animations/lottie-alert1.json') as Animation,
  'activity-lottie-baby-add': require('./animations/lottie-alert1.json') as Animation,
  'activity-lottie-vaccination': require('./animations/lottie-alert1.json') as Animation,
  'activity-lottie-medicine': require('./animations/lottie-alert1.json') as Animation,
  'activity-lottie-success': require('./animations/lottie-alert1.json') as Animation,
  'activity-lottie-milestone': require('./animations/lottie-alert1.json') as Animation,
  'activity-lottie-milestone2': require('./animations/lottie-alert1.json') as Animation,
  'activity-lottie-milestonesBG': require('./animations/lottie-alert1.json') as Animation,
  'Success1': require('./animations/lottie-alert1.json') as Animation,
  'welcome_lottie_popup': require('./animations/lottie-alert1.json') as Animation,
  'welcome_lottie_popup2': require('./animations/lottie-alert1.json') as Animation,
  'reminder': require('./animations/lottie-alert1.json') as Animation,
  'sleepTimerpulse': require('./animations/lottie-alert1.json') as Animation,
  'loadingTrippleDots': require('./animations/lottie-alert1.json') as Animation,
  'loading': require('./animations/lottie-alert1.json') as Animation,
  'empty': require('./animations/lottie-alert1.json') as Animation,
  'confetti': require('./animations/lottie-alert1.json') as Animation,
  'error': require('./animations/lottie-alert1.json') as Animation,
  'offline': require('./animations/lottie-alert1.json') as Animation,
  'maintenance': require('./animations/lottie-alert1.json') as Animation,
};

export type Animations = Readonly<typeof animations>;
