import { act, renderHook, waitFor } from '@testing-library/react-native';
import { whileLeaving } from '@/foundation/api';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { setCurrentNetworkState, setDefaultUnits, setLogin, setUser } from '@/foundation/app/routines';
import { defaultUnitsSelector, isLoginSelector, userSelector } from '@/foundation/app/selectors';
import { onScreen } from '@/foundation/onScreen';
import { LOCAL_STORAGE_DATA_KEY as KEY, saveToStorage } from '@/foundation/storage';
import { useLateUser } from './useLateUser';

const ANA: any = { id: 1, displayName: 'Ana', defaultUnits: [] };
const UNITS = [{ type: 'hour_format', unit: '24hr' }];

test('units that are saved while the server tells who is there stay, and it is asked again', async () => {
  saveToStorage(KEY.JWT_TOKEN, 'token');
  const answers: ((answer: FakeAnswer) => void)[] = [];
  fakeServer(() => new Promise<FakeAnswer>((tell) => answers.push(tell)));
  const { store, wrapper } = onScreen(setUser(ANA), setCurrentNetworkState(true), setLogin(true));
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

test('who deletes their account is led on by that, though the server no longer knows them before it has answered', async () => {
  saveToStorage(KEY.JWT_TOKEN, 'token');
  const sent = fakeServer(() => [400, { status: 400 }]);
  const { store, wrapper } = onScreen(setUser(ANA), setCurrentNetworkState(true), setLogin(true));
  let deleted = () => {};
  const leaving = whileLeaving(new Promise<void>((done) => (deleted = done)));
  await renderHook(useLateUser, { wrapper });
  await waitFor(() => expect(sent).toHaveLength(1));
  await act(async () => new Promise((settle) => setTimeout(settle, 20)));
  expect(isLoginSelector(store.getState())).toBe(true);
  deleted();
  await leaving;
});
