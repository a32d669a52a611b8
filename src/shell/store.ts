import { notificationSlice } from '@/features/notifications/slice';
import notificationWorker from '@/features/notifications/worker';
import { createAppStore } from '@/foundation/store/createAppStore';

/** The state of all features: one line a feature in each list. */
export const store = createAppStore({
  slices: [notificationSlice],
  workers: [notificationWorker],
});
