import type { User } from '@contract/account';
import type { Baby } from '@contract/babies';
import type { Upload } from '@contract/files';
import type { UserId } from '@contract/types';
import { alerts } from '@/platform/alert';
import { type FakeAnswer, fakeServer } from '../apiFake';
import { keepDraft, unsavedDrafts } from '../drafts';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY, saveToStorage } from '../storage';
import { createAppStore } from '../store/createAppStore';
import { perform } from '../store/routine';
import * as calls from './calls';
import * as app from './routines';
import * as selectors from './selectors';

jest.mock('@/platform/formFile', () => ({
  ...jest.requireActual('@/platform/formFile'),
  formFile: async (file: { name: string }) => file.name,
}));

const mockTab = new Map<string, string>();
jest.mock('@/platform/links/address', () => ({
  ...jest.requireActual('@/platform/links/address'),
  tabStorage: {
    getItem: (key: string) => mockTab.get(key) ?? null,
    setItem: (key: string, value: string) => mockTab.set(key, value),
  },
}));
beforeEach(() => mockTab.clear());

const baby = (id: string, firstName = id) => ({ id, firstName }) as Baby;

test('the current baby is the chosen one as it is now, else the oldest', () => {
  const { dispatch, getState } = createAppStore();
  const current = () => selectors.babyDetailSelector(getState()).firstName;
  dispatch(app.switchBaby(baby('leo')));
  expect(current()).toBe('leo');
  dispatch(calls.changeBabies(() => [baby('mia'), baby('leo', 'Leon')]));
  expect(current()).toBe('Leon');
  dispatch(calls.changeBabies((babies) => babies.slice(0, 1)));
  expect(current()).toBe('mia');
  dispatch(calls.changeBabies(() => []));
  expect(current()).toBeUndefined();
});

test('a restart goes on with the same baby', () => {
  createAppStore().dispatch(app.switchBaby(baby('leo')));
  expect(selectors.babyDetailSelector(createAppStore().getState())).toEqual(baby('leo'));
});

test('a tab stays with its baby while another tab shows a sister', () => {
  createAppStore().dispatch(app.switchBaby(baby('leo')));
  saveToStorage(KEY.BABY_DETAILS, baby('mia'));
  expect(selectors.babyDetailSelector(createAppStore().getState())).toEqual(baby('leo'));
  mockTab.clear(); // a new tab
  expect(selectors.babyDetailSelector(createAppStore().getState())).toEqual(baby('mia'));
});

test('the end of a session leaves what belongs to the device, and what still waits to be done', () => {
  const { dispatch, getState } = createAppStore();
  const waiting = { action: 'open_app' };
  dispatch(app.setUser({ id: 1, defaultUnits: [] } as unknown as User));
  dispatch(app.setDefaultUnits([{ type: 'hour_format', unit: '24hr' }]));
  dispatch(app.setLogin(true));
  dispatch(app.switchBaby(baby('leo')));
  dispatch(app.setCountryCode({ code: 'gb' }));
  dispatch(app.setNotificationPayload(waiting));
  expect(selectors.defaultUnitsSelector(getState())).toHaveLength(1);
  dispatch(app.signedOut());
  const left = [
    selectors.userSelector,
    selectors.defaultUnitsSelector,
    selectors.isLoginSelector,
    selectors.babyDetailSelector,
    selectors.countryCodeSelector,
    selectors.notificationPayloadSelector,
  ].map((select) => select(getState()));
  expect(left).toEqual([{}, [], false, {}, 'GB', waiting]);
});

test('a refusal is told, unless nobody has asked for it; either way the baby may be gone', async () => {
  fakeServer(() => [403, { status: 403, message: 'No right' }]);
  const { dispatch, getState } = createAppStore();
  const isDoubtful = () => getState().answers[calls.BABIES].isOutdated === true;
  dispatch(calls.changeBabies(() => [baby('leo')]));
  await perform(dispatch, calls.cmsSearch({ data: {} }), { quiet: true });
  expect([alerts.current(), isDoubtful()]).toEqual([undefined, false]);
  await perform(dispatch, calls.getAccountStorage({ patientId: 'leo' }));
  expect([alerts.current()?.message, isDoubtful()]).toEqual(['No right', true]);
  alerts.close(alerts.current()!);
});

test('a silent server keeps nobody from signing out', async () => {
  jest.useFakeTimers();
  fakeServer(() => new Promise(() => {}));
  saveToStorage(KEY.JWT_TOKEN, 'token');
  const store = createAppStore();
  store.dispatch(app.setLogin(true));
  store.dispatch(calls.userLogout());
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(selectors.isLoginSelector(store.getState())).toBe(false);
  expect(getFromStorage(KEY.JWT_TOKEN)).toBeNull();
});

test.each([
  ['who signs out leaves nothing', true, 0],
  ['who only had to choose a new password finds what was not saved', false, 1],
])('%s', async (_, wasIn, kept) => {
  fakeServer(() => [200, {}]);
  const { dispatch } = createAppStore();
  dispatch(app.setLogin(wasIn));
  const place = { title: 'Diaper', route: 'DiaperChange' as const };
  keepDraft({ id: 'd1', form: '1,diaper', values: {}, isSent: true, at: Date.now(), place });
  await perform(dispatch, calls.userLogout());
  expect(unsavedDrafts(1 as UserId)).toHaveLength(kept);
});

// Uploads

test.each<[string, FakeAnswer, string[] | false, number]>([
  ['stored', [201, { filename: 'b' }], ['a', 'b', 'c'], 3],
  ['refused', [415, { status: 415 }], false, 2],
  ['lost', 'offline', false, 2],
  ['too much for the server', [500, ''], false, 2],
])('files go up one after the other, and the second is %s', async (_, reply, names, tries) => {
  const sent = fakeServer(({ body }) => (body.get('file') === 'b' ? reply : [201, { filename: body.get('file') }]));
  const files = ['a', 'b', 'c'].map((name) => ({ name, type: 'image/jpeg', uri: `blob:${name}` }));
  const { dispatch } = createAppStore();
  const outcome = await perform<Upload[]>(dispatch, calls.submitFileUpload({ files }), { quiet: true });
  expect(outcome.ok && outcome.data.map(({ filename }) => filename)).toEqual(names);
  expect(sent).toHaveLength(tries);
});
