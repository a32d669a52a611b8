import type { Baby } from '@contract/babies';
import { renderHook } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { onScreen } from '@/foundation/onScreen';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY, saveToStorage } from '@/foundation/storage';
import { useArrival } from './useArrival';

test.each([
  ['a baby that the device meets anew has two logs', undefined, 2],
  ['a baby that nobody has logged anything for yet has none', { activityCount: 0 }, 0],
])('%s when the app starts', (_, known, count) => {
  fakeServer(() => [200, {}]);
  saveToStorage(KEY.BABY_DETAILS, { id: 'mia' } as Baby);
  saveToStorage(KEY.FIRST_TIME_ACTIVITY_LOG, known && { mia: known });
  const { wrapper } = onScreen();
  renderHook(useArrival, { wrapper });
  expect(getFromStorage(KEY.FIRST_TIME_ACTIVITY_LOG)?.mia?.activityCount).toBe(count);
});
