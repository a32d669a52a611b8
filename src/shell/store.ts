import { createAppStore } from '@/foundation/store/createAppStore';

export const store = createAppStore({
  slices: [],
  workers: [],
});
