// Written by `npm run pictures`.
import type { AnimationObject } from 'lottie-react-native';

export type Animation = AnimationObject;

export const animations = {
  'activity-lottie-baby-add': require('./animations/activity-lottie-baby-add.json') as Animation,
  'activity-lottie-vaccination': require('./animations/activity-lottie-vaccination.json') as Animation,
  'activity-lottie-medicine': require('./animations/activity-lottie-medicine.json') as Animation,
  'activity-lottie-success': require('./animations/activity-lottie-success.json') as Animation,
  'activity-lottie-milestone': require('./animations/activity-lottie-milestone.json') as Animation,
  'activity-lottie-milestone2': require('./animations/activity-lottie-milestone.json') as Animation,
  'activity-lottie-milestonesBG': require('./animations/activity-lottie-milestonesbg.json') as Animation,
  'lottie-alert': require('./animations/lottie-alert1.json') as Animation,
  'lottie-alert1': require('./animations/lottie-alert1.json') as Animation,
  'Success1': require('./animations/activity-lottie-success.json') as Animation,
  'welcome_lottie_popup': require('./animations/welcome_lottie_popup.json') as Animation,
  'welcome_lottie_popup2': require('./animations/welcome_lottie_popup.json') as Animation,
  'reminder': require('./animations/activity-lottie-milestonesbg.json') as Animation,
  'sleepTimerpulse': require('./animations/sleeptimerpulse.json') as Animation,
  'loadingTrippleDots': require('./animations/loadingtrippledots.json') as Animation,
  'loading': require('./animations/loading.json') as Animation,
  'confetti': require('./animations/activity-lottie-milestonesbg.json') as Animation,
};

export type Animations = Readonly<typeof animations>;
