import type { DefaultUnit } from '@contract/types';
import { fireEvent, render, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Pressable, Text } from 'react-native';
import { Provider } from 'react-redux';
import { alerts } from '@/platform/alert';
import { type FakeAnswer, fakeServer } from '../apiFake';
import { getFromStorage, saveToStorage } from '../storage';
import { createAppStore } from '../store/createAppStore';
import type { Routine, RoutineAction } from '../store/routine';
import * as app from './routines';
import * as selectors from './selectors';
import { appSlice } from './slice';
import { useUpload } from './useUpload';

jest.mock('@/platform/formFile', () => ({ formFile: async (file: { name: string }) => file.name }));

const { initialState, reducer } = appSlice;
type State = typeof initialState;
const after = (actions: RoutineAction[], state: Partial<State> = {}) =>
  actions.reduce(reducer, { ...initialState, ...state });

const today = dayjs();
const banner = (slug: string, days: number, placement = 'top') => ({
  slug,
  placement,
  expiryDate: today.startOf('day').add(days, 'day').toISOString(),
});
const baby = (id: string, createdDate: string) => ({ id, createdDate }) as any;
const UNITS: DefaultUnit[] = [{ type: 'hour_format', unit: '24hr' }];
const signedIn: Partial<State> = {
  user: { id: 1 } as any,
  isLogin: true,
  babyDetails: baby('1', ''),
  babyList: [],
  sleepTimerStarted: true,
  networkConnected: true,
  notificationPayload: { action: 'open_app' },
};

test.each<[string, RoutineAction[], Partial<State>, Partial<State>?]>([
  [
    'an error with a body',
    [app.setGlobalError.success({ error: { status: 400 } })],
    { isError: true, error: { status: 400 } },
  ],
  ['an answer without sense', [app.setGlobalError.success({ response: {} })], { isError: true, error: undefined }],
  [
    'any request clears the error',
    [app.cmsSearch.request()],
    { isError: false, error: {}, isAPIExecuting: true },
    { isError: true },
  ],
  [
    'banners that have expired are dropped, those of today stay',
    [
      app.getAppBannerList.success({
        data: { results: [banner('a', -1), banner('b', 0), banner('c', 2, 'adhoc_banner')] },
      }),
    ],
    {
      bannersData: { results: [banner('b', 0), banner('c', 2, 'adhoc_banner')] as any },
      adhocBannersData: [banner('c', 2, 'adhoc_banner')] as any,
    },
  ],
  [
    'babies come oldest first',
    [app.getBabyList.success({ data: [baby('2', '2026-02-01'), baby('3', '2026-03-01'), baby('1', '2026-01-01')] })],
    { babyList: [baby('1', '2026-01-01'), baby('2', '2026-02-01'), baby('3', '2026-03-01')] },
  ],
  ['no babies', [app.getBabyList.success({ data: [] })], { babyList: [] }],
  [
    'the units belong to the user',
    [app.setUser({ id: 1, defaultUnits: [] } as any), app.setDefaultUnits(UNITS)],
    { user: { id: 1, defaultUnits: UNITS } as any, defaultUnits: UNITS },
  ],
  ['a country', [app.setCountryCode({ code: 'gb' })], { countryCode: 'GB' }],
  ['no country', [app.setCountryCode({})], { countryCode: 'IN' }],
  ['a link', [app.setDeepLink({ action: 'stop' })], { deepLinkData: { action: 'stop' } }],
  ['no link any more', [app.resetDeepLink()], { deepLinkData: {} }, { deepLinkData: { action: 'stop' } }],
  [
    'the sheet of activities',
    [app.setIsShowActivityModal({ isShowModal: true })],
    { isShowActivityModal: true, redirectToDetailPage: false, currentScreenActivityModal: '' },
  ],
  [
    'a timer that stands still',
    [app.setSleepTimerStart(false)],
    { sleepTimerStarted: false },
    { sleepTimerStarted: true },
  ],
  [
    'an upload for a modal leaves the page alone',
    [
      app.submitFileUpload({ files: [], isForModal: true }),
      app.submitFileUpload.success({ data: [], isForModal: true }),
    ],
    { fileUploadedModalData: [], fileUploadedDataModalLoading: false, fileUploadedDataLoading: true },
    { fileUploadedDataLoading: true },
  ],
  [
    'a refused deletion keeps the user',
    [app.deleteUser.failure({}), app.deleteUser.fulfill()],
    { ...signedIn, userLoggedOut: false },
    signedIn,
  ],
  [
    'the end of a session',
    [app.signedOut()],
    {
      ...initialState,
      userLoggedOut: true,
      networkConnected: true,
      notificationPayload: { action: 'open_app' },
    },
    signedIn,
  ],
])('%s', (...[, actions, expected, state]) => {
  expect(after(actions, state)).toMatchObject(expected);
});

test.each<[Routine<any, any>, keyof State]>([
  [app.getBabyList, 'isLoadingBabyList'],
  [app.setPatientDob, 'patientDobDataLoading'],
  [app.submitBabyActivityConfig, 'addbabyActivityConfigDataLoading'],
  [app.deleteBabyActivityConfig, 'deletebabyActivityConfigDataLoading'],
  [app.getAccountStorage, 'accountStorageDataLoading'],
  [app.cmsSearch, 'cmsSearchDataLoading'],
  [app.submitFileUpload, 'fileUploadedDataLoading'],
  [app.submitFileAdd, 'fileAddedDataLoading'],
  [app.submitProfileImageUpload, 'profileFileUploadedDataLoading'],
  [app.submitProfileFileAdd, 'profileFileAddedDataLoading'],
])('no call leaves its spinner behind, however it ends: %#', (call, spinner) => {
  const ends = [[], [call.success({})], [call.failure({})]];
  expect(ends.map((end) => after([call({}), ...end])[spinner])).toEqual([true, false, false]);
});

test('an action of nobody changes nothing', () => {
  expect(reducer(initialState, { type: 'WFDA/OTHER/THING/TRIGGER' })).toBe(initialState);
});

test('the current baby and the list are at hand after a restart', () => {
  after([app.setBabyDetails(baby('7', '')), app.getBabyList.success({ data: [baby('7', '')] })]);
  expect(getFromStorage('BABY_DETAILS')).toEqual(baby('7', ''));
  expect(getFromStorage('BABY_LIST_DETAILS')).toEqual([baby('7', '')]);
});

test('a baby that the server tells again unchanged draws nothing anew', () => {
  const known = after([app.setBabyDetails(baby('7', ''))]);
  expect(after([app.setBabyDetails(baby('7', ''))], known).babyDetails).toBe(known.babyDetails);
});

test('every field has its selector', () => {
  const { timePatternSelector: _, ...ofFields } = selectors;
  const fields = Object.values(ofFields).map((select) => {
    const marked = Object.fromEntries(Object.keys(initialState).map((field) => [field, field]));
    return select({ app_reducer: marked });
  });
  expect(fields.sort()).toEqual(Object.keys(initialState).sort());
});

test('only what a parent has asked for may raise an alert', async () => {
  const refuse = fakeServer(() => [403, { status: 403, message: 'No right' }]);
  const store = createAppStore();
  store.dispatch(app.getAccountStorage({ patientId: 'no-more' }));
  store.dispatch(app.cmsSearch({ data: {} }));
  await waitFor(() => expect(alerts.current()).toBeDefined());
  alerts.close(alerts.current()!);
  expect(refuse).toHaveLength(2);
  expect(alerts.current()).toBeUndefined();
});

test('a silent server keeps nobody from signing out', async () => {
  jest.useFakeTimers();
  fakeServer(() => new Promise(() => {}));
  saveToStorage('JWT_TOKEN', 'token');
  const store = createAppStore();
  store.dispatch(app.userLogout());
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(selectors.userLoggedOutSelector(store.getState())).toBe(true);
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
  ['answered without sense', [202, {}], ['a', 'c'], undefined],
])('the second of three files is %s', async (_, reply, names, offered) => {
  saveToStorage('JWT_TOKEN', 'token');
  storage({ b: reply });
  const { results, offers } = await pressUpload([['a', 'b', 'c']]);
  expect(results[0]?.map(({ filename }: any) => filename)).toEqual(names);
  expect(offers).toBe(offered);
});
