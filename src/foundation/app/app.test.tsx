import type { Baby, User } from '@contract/types';
import { fireEvent, render, waitFor } from '@testing-library/react-native';
import { Pressable, Text } from 'react-native';
import { Provider } from 'react-redux';
import { alerts } from '@/platform/alert';
import { type FakeAnswer, fakeServer } from '../apiFake';
import { getFromStorage, saveToStorage } from '../storage';
import { createAppStore } from '../store/createAppStore';
import { perform } from '../store/routine';
import * as calls from './calls';
import * as app from './routines';
import * as selectors from './selectors';
import { useUpload } from './useUpload';

jest.mock('@/platform/formFile', () => ({ formFile: async (file: { name: string }) => file.name }));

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
  saveToStorage('BABY_DETAILS', baby('mia'));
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
  saveToStorage('JWT_TOKEN', 'token');
  const store = createAppStore();
  store.dispatch(app.setLogin(true));
  store.dispatch(calls.userLogout());
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(selectors.isLoginSelector(store.getState())).toBe(false);
  expect(getFromStorage('JWT_TOKEN')).toBeNull();
});

// Uploads

const file = (name: string) => ({ name, type: 'image/jpeg', uri: `blob:${name}` });

/** Stores what it gets under running numbers; answers otherwise for the files named here. */
const storage = (others: Record<string, FakeAnswer> = {}) => {
  let id = 0;
  return fakeServer(({ path, body }) => {
    const name = path === '/attachment/upload' ? body.get('file') : body.filename;
    if (others[name]) return others[name];
    id += 1;
    return [201, path === '/attachment/upload' ? { filename: name } : { id, filename: name, forType: 99 }];
  });
};

function UploadField({
  names,
  onDone,
  register,
}: {
  names: string[][];
  onDone: (files: any) => void;
  register?: boolean;
}) {
  const { upload, busy, error, mayRetry } = useUpload({ forType: 1, register });
  const press = () => names.forEach(async (some) => onDone(await upload(some.map(file))));
  return (
    <Pressable onPress={press}>
      <Text>{busy ? 'Uploading' : !error ? 'Upload' : mayRetry ? 'Try again' : 'Choose another'}</Text>
    </Pressable>
  );
}

async function pressUpload(names: string[][], register?: boolean) {
  const onDone = jest.fn();
  const onOther = jest.fn();
  const screen = await render(
    <Provider store={createAppStore()}>
      <UploadField names={names} onDone={onDone} register={register} />
      <UploadField names={[]} onDone={onOther} />
    </Provider>,
  );
  fireEvent.press(screen.getAllByText('Upload')[0]!);
  screen.getByText('Uploading');
  await waitFor(() => expect(screen.queryAllByText('Uploading').length).toBe(0));
  expect(onOther).not.toHaveBeenCalled();
  const offers = ['Try again', 'Choose another'].find((text) => screen.queryByText(text));
  return { results: onDone.mock.calls.map(([files]) => files), offers };
}

test('uploads of one field wait for each other, and each caller gets its own files', async () => {
  const sent = storage();
  const { results } = await pressUpload([['a', 'b'], ['c']]);
  expect(results).toEqual([
    [
      { id: 3, filename: 'a', forType: 99 },
      { id: 4, filename: 'b', forType: 99 },
    ],
    [{ id: 6, filename: 'c', forType: 99 }],
  ]);
  expect(sent[2]!.body).toEqual({ filename: 'a', forType: 1 });
});

test('files that are registered elsewhere are only uploaded', async () => {
  const sent = storage();
  expect((await pressUpload([['a']], false)).results).toEqual([[{ filename: 'a', forType: 1 }]]);
  expect(sent).toHaveLength(1);
});

test.each<[string, FakeAnswer, string[] | undefined, string | undefined]>([
  ['refused', [415, { status: 415 }], undefined, 'Choose another'],
  ['lost', 'offline', undefined, 'Try again'],
  ['too much for the server', [500, ''], undefined, 'Try again'],
])('the second of three files is %s', async (_, reply, names, offered) => {
  saveToStorage('JWT_TOKEN', 'token');
  storage({ b: reply });
  const { results, offers } = await pressUpload([['a', 'b', 'c']]);
  expect(results[0]?.map(({ filename }: any) => filename)).toEqual(names);
  expect(offers).toBe(offered);
});
