import { createAppStore } from '@/foundation/store/createAppStore';

/** The one store of the app. */
export const store = createAppStore();
