import { activitySlice } from '@/features/activities/slice';
import activityWorker from '@/features/activities/worker';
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
import { setBabyDetails } from '@/foundation/app/routines';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';
import { store } from './firstStore';

/** The state of the features: one line a feature in each list. It comes with the first signed-in screen. */
store.add({
  slices: [activitySlice, babySlice, diaperSlice, homeSlice, notificationSlice, onboardingSlice, sleepSlice],
  workers: [activityWorker, babyWorker, diaperWorker, homeWorker, notificationWorker, onboardingWorker, sleepWorker],
});

// They missed the choice of the baby, if it was made while they loaded. If the session ended too, the device has
// forgotten the baby, and must not be told again.
const baby = babyDetailSelector(store.getState());
if (baby.id && getFromStorage(LOCAL_STORAGE_DATA_KEY.JWT_TOKEN)) store.dispatch(setBabyDetails(baby));
