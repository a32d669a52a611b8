import './activities';
import './firstTexts';
import type { Baby } from '@contract/babies';
import { ACTIVITY_TYPE, BABY_SCREEN, PUSH_ACTION, PUSH_MODULE } from '@contract/codes';
import { act, render, screen } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { changeBabies } from '@/foundation/app/calls';
import { setLogin, setNotificationPayload, switchBaby } from '@/foundation/app/routines';
import {
  babyDetailSelector,
  isShowActivityModalSelector,
  notificationPayloadSelector,
} from '@/foundation/app/selectors';
import { openExternalUrl } from '@/foundation/files';
import { navigate } from '@/foundation/navigation';
import { onScreen } from '@/foundation/onScreen';
import { alerts } from '@/platform/alert';
import { PendingAction } from './PendingAction';
import { screens } from './screens';

jest.mock('@/foundation/navigation', () => ({ ...jest.requireActual('@/foundation/navigation'), navigate: jest.fn() }));
jest.mock('@/foundation/files', () => ({ ...jest.requireActual('@/foundation/files'), openExternalUrl: jest.fn() }));

const babyNamed = (firstName: string) => ({ id: firstName, firstName, vaccinationRegion: 'in' }) as unknown as Baby;
const [mia, leo, zoe] = [babyNamed('Mia'), babyNamed('Leo'), babyNamed('Zoe')];

const { OPEN_MODULE_ADD: ADD, OPEN_MODULE_EDIT: EDIT, OPEN_MODULE_DETAILS: DETAILS } = PUSH_ACTION;
const A = PUSH_MODULE.ACTIVITY;
/** Tried above with all that they open, or meant for a screen of their own. */
const SILENT: string[] = [ADD, EDIT, DETAILS, PUSH_ACTION.OPEN_APP, PUSH_ACTION.TRIGGER_POPUP];

type Message = [action: string, payload: object];

/** Whatever the codes can say: a new one is tried without being named here. */
const messages: Message[] = [
  ...Object.values(PUSH_MODULE)
    .filter((module) => module !== A && module !== PUSH_MODULE.BABY)
    .map((module): Message => [DETAILS, { module }]),
  ...Object.values(BABY_SCREEN).map((part): Message => [DETAILS, { module: PUSH_MODULE.BABY, screen: part }]),
  ...Object.values(ACTIVITY_TYPE).flatMap((activityType): Message[] => [
    [ADD, { module: A, activityType }],
    [DETAILS, { module: A, activityType }],
  ]),
  [EDIT, { module: A, activityType: ACTIVITY_TYPE.VACCINATION, activityId: '9' }],
  [EDIT, { module: PUSH_MODULE.APP_INQUIRY, appInquiryId: '4' }],
  [EDIT, { module: PUSH_MODULE.CONSULTATION, consultationId: '7' }],
  ...Object.values(PUSH_ACTION)
    .filter((action) => !SILENT.includes(action))
    .map((action): Message => [action, { url: 'https://example.org', title: 'Hello', text: 'Hello' }]),
];

/** Carries out a message about Leo while Mia is the current baby, and tells what came of it. */
async function follow(action: string, payload: unknown, patientId = leo.id, babies = [mia, leo]) {
  jest.clearAllMocks();
  fakeServer(() => [200, babies.length ? [mia, leo, zoe] : []]);
  jest.useFakeTimers();
  const { store, wrapper } = onScreen();
  for (const step of [setLogin(true), changeBabies(() => babies), switchBaby(babies[0] ?? ({} as Baby))])
    store.dispatch(step);
  const text = typeof payload === 'string' ? payload : JSON.stringify({ patientId, ...(payload as object) });
  store.dispatch(setNotificationPayload({ data: { action, payload: text } }));
  const { unmount } = await render(<PendingAction />, { wrapper });
  const pass = () => act(() => jest.advanceTimersByTimeAsync(300));
  await pass();
  await pass();
  const state = store.getState();
  const isShown = isShowActivityModalSelector(state) || screen.queryAllByText('Hello').length > 0;
  const alert = alerts.current();
  if (alert) alerts.close(alert);
  await unmount();
  await pass(); // the next dialog comes once this one has left
  jest.useRealTimers();
  expect(notificationPayloadSelector(state)).toEqual({});
  return {
    baby: babyDetailSelector(state).firstName,
    route: jest.mocked(navigate).mock.calls[0]?.[0],
    said: alert?.title,
    isElsewhere: jest.mocked(openExternalUrl).mock.calls.length > 0,
    isShown,
  };
}

test.each(messages)('%s %j leads somewhere, and to the right baby', async (action, payload) => {
  const { baby, route, said, isElsewhere, isShown } = await follow(action, payload);
  expect(baby).toBe('Leo');
  expect(said).not.toBe('This cannot be opened here');
  expect(route ?? said ?? (isElsewhere || isShown)).toBeTruthy();
  if (route) expect(Object.keys(screens)).toContain(route);
});

test.each<[string, unknown]>([
  ['open_the_door', {}],
  ['constructor', {}],
  [DETAILS, {}],
  [DETAILS, '{'],
  [DETAILS, 'null'],
  [DETAILS, { module: '__proto__' }],
  [DETAILS, { module: 'toString' }],
  [DETAILS, { module: PUSH_MODULE.BABY, screen: 'constructor' }],
  [DETAILS, { module: A, activityType: 'constructor' }],
  [DETAILS, { module: A, activityType: { toString: 1 } }],
  [ADD, { module: PUSH_MODULE.DOCUMENTS }],
  [PUSH_ACTION.OPEN_WEB_VIEW, { url: 'javascript:alert(1)' }],
  [PUSH_ACTION.OPEN_BROWSER, {}],
])('%s %j opens nothing, and says so', async (action, payload) => {
  const { route, said, isElsewhere } = await follow(action, payload);
  expect([route, said, isElsewhere]).toEqual([undefined, 'This cannot be opened here', false]);
});

test('a message about a baby of others leaves the current one', async () => {
  const { baby, route, said } = await follow(DETAILS, { module: A, activityType: 'sleep' }, 'Tom');
  expect([baby, route]).toEqual(['Mia', undefined]);
  expect(said).toMatch(/not in your list/);
});

test('a message about a baby that was shared only just now finds it', async () => {
  const { baby, route } = await follow(DETAILS, { module: A, activityType: 'sleep' }, 'Zoe');
  expect([baby, route]).toEqual(['Zoe', 'SleepDetail']);
});

const FIRST = 'Please add your baby first';

test.each<[string, object, string | undefined, string | undefined]>([
  [DETAILS, { module: A, activityType: 'sleep' }, undefined, FIRST],
  [DETAILS, { module: PUSH_MODULE.DOCUMENTS }, undefined, FIRST],
  [PUSH_ACTION.TRIGGER_ADD_BUTTON_CLICK, {}, undefined, FIRST],
  [DETAILS, { module: PUSH_MODULE.BABY_NAMES }, 'BABY_NAMES', undefined],
])('%s %j for somebody without a baby', async (action, payload, opens, says) => {
  const { route, said } = await follow(action, payload, '', []);
  expect([route, said]).toEqual([opens, says]);
});
