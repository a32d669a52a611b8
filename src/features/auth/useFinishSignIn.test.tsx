import type { Tokens, User } from '@contract/account';
import type { Baby } from '@contract/babies';
import { act, renderHook } from '@testing-library/react-native';
import { resetAllData } from '@/foundation/api';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { BABIES } from '@/foundation/app/calls';
import { setUser, switchBaby } from '@/foundation/app/routines';
import { babyDetailSelector, defaultUnitsSelector, isLoginSelector, userSelector } from '@/foundation/app/selectors';
import { onScreen } from '@/foundation/onScreen';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY, saveToStorage } from '@/foundation/storage';
import { learnt } from '@/foundation/store/answers';
import { useFinishSignIn } from './useFinishSignIn';

const mockNavigation = { navigate: jest.fn(), replace: jest.fn() };
jest.mock('@/components/navigation', () => ({
  ...jest.requireActual('@/components/navigation'),
  useStack: () => mockNavigation,
}));
jest.mock('@/platform/network', () => ({ isConnected: async () => true }));

const UNITS = [{ type: 'hour_format', unit: '24hr' }];
const ANA = { id: 1, email: 'ana@example.org', role: 2, defaultUnits: UNITS } as User;
const BEN = { id: 2, email: 'ben@example.org', role: 2 } as User;
const tokens: Tokens = { accessToken: 'new', refreshToken: 'new refresh' };

async function start() {
  const { store, wrapper } = onScreen();
  const { result } = await renderHook(useFinishSignIn, { wrapper });
  return { store, result };
}

afterEach(() => {
  jest.clearAllMocks();
  resetAllData();
});

test.each<[string, FakeAnswer, string, boolean]>([
  ['a user', [200, ANA], 'done', true],
  ['a deleted account', [400, { status: 400, message: { message: 'user_not_found' } }], 'ended', false],
  ['a server in trouble', [503, { status: 503 }], 'unreachable', true],
  ['no connection', 'offline', 'unreachable', true],
  ['a record that is no user', [200, { status: 'fine' }], 'unreachable', true],
])('only a user opens the app, and only a refusal ends the session: %s', async (_, reply, ending, keepsTokens) => {
  fakeServer(({ path }) => (path === '/user/me' ? reply : [200, []]));
  const { store, result } = await start();
  expect(await act(() => result.current.signInWith(tokens))).toBe(ending);
  expect(isLoginSelector(store.getState())).toBe(ending === 'done');
  expect(defaultUnitsSelector(store.getState())).toEqual(ending === 'done' ? UNITS : []);
  expect(getFromStorage(KEY.JWT_TOKEN)).toBe(keepsTokens ? 'new' : null);
});

const MIA = { id: 'mia', firstName: 'Mia' } as Baby;

test.each<[string, FakeAnswer | Promise<never>]>([
  ['no connection', 'offline'],
  ['a server in trouble', [503, { status: 503 }]],
  ['a connection on which nothing comes', new Promise<never>(() => {})],
])('a start goes on at once with what the device knows: %s', async (_, reply) => {
  saveToStorage(KEY.JWT_TOKEN, 'old');
  saveToStorage(KEY.USER_INFO, ANA);
  saveToStorage(KEY.ANSWERS, { [BABIES]: { data: [MIA] } });
  fakeServer(() => reply);
  const { store, result } = await start();
  expect(await act(() => result.current.enter({ isStart: true }))).toBe('done');
  expect(isLoginSelector(store.getState())).toBe(true);
  expect(userSelector(store.getState())).toEqual(ANA);
  expect(babyDetailSelector(store.getState())).toEqual(MIA);
  expect(getFromStorage(KEY.JWT_TOKEN)).toBe('old');
});

test('whom the server has refused since the start does not go on with what the device knows', async () => {
  saveToStorage(KEY.JWT_TOKEN, 'old');
  fakeServer(() => [400, { status: 400 }]);
  const { store, result } = await start();
  await act(async () => {
    store.dispatch(setUser(ANA));
  });
  expect(await act(() => result.current.enter({ isStart: true }))).toBe('ended');
  expect(getFromStorage(KEY.JWT_TOKEN)).toBeNull();
});

test('who signs in where somebody else could not unlock the app meets nothing of theirs', async () => {
  saveToStorage(KEY.ANSWERS, { [BABIES]: { data: [MIA] } });
  fakeServer(({ path }) => (path === '/user/me' ? [200, BEN] : 'offline'));
  const { store, result } = await start();
  await act(async () => {
    store.dispatch(setUser(ANA));
    store.dispatch(switchBaby(MIA));
  });
  expect(await act(() => result.current.signInWith(tokens))).toBe('done');
  expect(userSelector(store.getState())).toEqual(BEN);
  expect(babyDetailSelector(store.getState())).toEqual({});
  expect(getFromStorage(KEY.ANSWERS)).toBeNull();
  expect(getFromStorage(KEY.JWT_TOKEN)).toBe('new');
});

test('a form that an ended session has interrupted is not for another baby after the sign-in', async () => {
  const leo = { id: 'leo', firstName: 'Leo' } as Baby;
  fakeServer(({ path }) => [200, path === '/user/me' ? ANA : [MIA, leo]]);
  saveToStorage(KEY.BABY_DETAILS, leo);
  resetAllData(true);
  const { store, result } = await start();
  expect(await act(() => result.current.signInWith(tokens))).toBe('done');
  expect(babyDetailSelector(store.getState())).toEqual(leo);
});

test.each([
  ['their own account', ANA, [['DeleteAccountInfo', { accountInfo: ANA, token: 'new' }]], ['/user/me new']],
  ['another account', BEN, [], ['/user/me new', '/user/logout new']],
])('who proves %s before a deletion stays who they are', async (_, proved, opened, calls) => {
  const sent = fakeServer(({ path }) => (path === '/user/me' ? [200, proved] : [200, { success: true }]));
  saveToStorage(KEY.JWT_TOKEN, 'old');
  const { store, result } = await start();
  await act(async () => {
    store.dispatch(setUser(ANA));
  });
  await act(() => result.current.proveWith(tokens));
  expect(mockNavigation.navigate.mock.calls).toEqual(opened);
  expect(getFromStorage(KEY.JWT_TOKEN)).toBe('old');
  expect(userSelector(store.getState())).toEqual(ANA);
  expect(sent.map(({ path, token }) => `${path} ${token}`)).toEqual(calls);
});

test('a sign-in is not taken for one that runs while the app asks for the babies', async () => {
  const { store, result } = await start();
  await act(async () => {
    store.dispatch(learnt(BABIES, { attempt: new Promise(() => {}) }));
  });
  expect(result.current.isFinishing).toBe(false);
});
