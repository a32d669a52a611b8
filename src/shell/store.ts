import { activitySlice } from '@/features/activities/slice';
import activityWorker from '@/features/activities/worker';
import { authSlice } from '@/features/auth/slice';
import authWorker from '@/features/auth/worker';
import { babySlice } from '@/features/babies/slice';
import babyWorker from '@/features/babies/worker';
import { diaperSlice } from '@/features/diaper/slice';
import diaperWorker from '@/features/diaper/worker';
import { homeSlice } from '@/features/home/slice';
import homeWorker from '@/features/home/worker';
import { notificationSlice } from '@/features/notifications/slice';
import notificationWorker from '@/features/notifications/worker';
import { onboardingSlice } from '@/features/onboarding/slice';
import onboardingWorker from '@/features/onboarding/worker';
import { sleepSlice } from '@/features/sleep/slice';
import sleepWorker from '@/features/sleep/worker';
import { createAppStore } from '@/foundation/store/createAppStore';

/** The state of all features: one line a feature in each list. */
export const store = createAppStore({
  slices: [activitySlice, authSlice, babySlice, diaperSlice, homeSlice, notificationSlice, onboardingSlice, sleepSlice],
  workers: [
    activityWorker,
    authWorker,
    babyWorker,
    diaperWorker,
    homeWorker,
    notificationWorker,
    onboardingWorker,
    sleepWorker,
  ],
});
