import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { setCurrentNetworkState, setDefaultUnits, setLogin, setUser } from '@/foundation/app/routines';
import { defaultUnitsSelector, userSelector } from '@/foundation/app/selectors';
import { LOCAL_STORAGE_DATA_KEY as KEY, saveToStorage } from '@/foundation/storage';
import { createAppStore } from '@/foundation/store/createAppStore';
import { useLateUser } from './useLateUser';

const ANA: any = { id: 1, displayName: 'Ana', defaultUnits: [] };
const UNITS = [{ type: 'hour_format', unit: '24hr' }];

test('units that are saved while the server tells who is there stay, and it is asked again', async () => {
  saveToStorage(KEY.JWT_TOKEN, 'token');
  const answers: ((answer: FakeAnswer) => void)[] = [];
  fakeServer(() => new Promise<FakeAnswer>((tell) => answers.push(tell)));
  const store = createAppStore();
  store.dispatch(setUser(ANA));
  store.dispatch(setCurrentNetworkState(true));
  store.dispatch(setLogin(true));
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  await renderHook(useLateUser, { wrapper });
  const answer = async (reply: FakeAnswer) => {
    await waitFor(() => expect(answers).toHaveLength(1));
    await act(async () => answers.shift()!(reply));
  };
  await waitFor(() => expect(answers).toHaveLength(1));
  await act(async () => {
    store.dispatch(setDefaultUnits(UNITS as any));
  });
  await answer([200, ANA]);
  expect(defaultUnitsSelector(store.getState())).toEqual(UNITS);
  await answer([200, { ...ANA, displayName: 'Anna', defaultUnits: UNITS }]);
  expect(userSelector(store.getState()).displayName).toBe('Anna');
});
