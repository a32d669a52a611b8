import type { Baby, HomeDetails } from '@contract/types';
import { waitFor } from '@testing-library/react-native';
import { activitySlice, activityTypesOfBabiesSelector } from '@/features/activities/slice';
import { fakeServer } from '@/foundation/apiFake';
import { setBabyDetails, userLogout } from '@/foundation/app/routines';
import { createAppStore } from '@/foundation/store/createAppStore';
import {
  getHomeDetailsData,
  hasHomeFailedSelector,
  homeDetailsDataSelector,
  homeSlice,
  totalActivityCountSelector,
} from './slice';
import homeWorker from './worker';

const details = (totalActivityCount: number) =>
  ({ totalActivityCount, activityTypesData: [{ slug: 'sleep' }] }) as HomeDetails;
const baby = (id: string) => setBabyDetails({ id } as Baby);
const newStore = () => createAppStore({ slices: [activitySlice, homeSlice], workers: [homeWorker] });

/** Two babies: the answers for Leo wait until they are let go. */
function start() {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  let isOnline = true;
  fakeServer(async ({ path }) => {
    if (!isOnline) return 'offline';
    if (path.includes('/leo/')) await held;
    return [200, details(path.includes('/leo/') ? 7 : 3)];
  });
  const goOffline = () => {
    isOnline = false;
  };
  return { store: newStore(), letGo, goOffline };
}

test('an answer that comes late is kept for its own baby and shown to no other', async () => {
  const { store, letGo } = start();
  store.dispatch(baby('leo'));
  store.dispatch({ ...getHomeDetailsData({ patientId: 'leo' }), meta: { caller: {}, settle: () => {} } });
  store.dispatch(baby('mia'));
  expect(homeDetailsDataSelector(store.getState())).toBeUndefined();
  store.dispatch(getHomeDetailsData({ patientId: 'mia' }));
  await waitFor(() => expect(totalActivityCountSelector(store.getState())).toBe(3));
  letGo();
  await waitFor(() => expect(Object.keys(activityTypesOfBabiesSelector(store.getState()))).toEqual(['mia', 'leo']));
  expect(totalActivityCountSelector(store.getState())).toBe(3);

  store.dispatch(baby('leo'));
  expect(totalActivityCountSelector(store.getState())).toBe(7);
});

test('after a restart without a connection the last state shows, until somebody signs out', async () => {
  const { store, goOffline } = start();
  store.dispatch(baby('mia'));
  store.dispatch(getHomeDetailsData({ patientId: 'mia' }));
  await waitFor(() => expect(totalActivityCountSelector(store.getState())).toBe(3));

  goOffline();
  const restarted = newStore();
  restarted.dispatch(baby('mia'));
  restarted.dispatch(getHomeDetailsData({ patientId: 'mia' }));
  await waitFor(() => expect(hasHomeFailedSelector(restarted.getState())).toBe(true));
  expect(totalActivityCountSelector(restarted.getState())).toBe(3);

  restarted.dispatch(userLogout());
  await waitFor(() => expect(homeDetailsDataSelector(restarted.getState())).toBeUndefined());
  restarted.dispatch(baby('mia'));
  expect(homeDetailsDataSelector(restarted.getState())).toBeUndefined();
});
