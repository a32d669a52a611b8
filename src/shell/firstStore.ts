import { authSlice } from '@/features/auth/slice';
import authWorker from '@/features/auth/worker';
import { createAppStore } from '@/foundation/store/createAppStore';

/** The one store of the app, with what the screens before the sign-in need. */
export const store = createAppStore({ slices: [authSlice], workers: [authWorker] });
