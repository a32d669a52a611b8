import type { User } from '@contract/account';
import { act, renderHook } from '@testing-library/react-native';
import { resetAllData } from '@/foundation/api';
import { setLogin, setNotificationPayload } from '@/foundation/app/routines';
import { notificationPayloadSelector } from '@/foundation/app/selectors';
import { onScreen } from '@/foundation/onScreen';
import { LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { useLastingAction } from './useLastingAction';

type Step = { type: string } | (() => void);

/** The app from one start to the next: what waits when it has started, and what happens then. */
async function run(...steps: Step[]) {
  const { store, wrapper } = onScreen();
  const { unmount } = await renderHook(useLastingAction, { wrapper });
  const waiting = notificationPayloadSelector(store.getState());
  for (const step of steps) await act(async () => void (typeof step === 'function' ? step() : store.dispatch(step)));
  await unmount();
  return waiting;
}

const data = { action: 'open_module_details', payload: '{"module":"routine"}' };
const pressed = setNotificationPayload({ notification: { title: 'Leo: time for Iron' }, data });
const signedIn = setLogin(true);
const opened = setNotificationPayload({});

test('a reminder that was pressed before the sign-in still waits after a restart, until it is opened', async () => {
  expect(await run(pressed)).toEqual({});
  expect(await run()).toEqual({ data });
  expect(await run(signedIn, opened)).toEqual({ data });
  expect(await run()).toEqual({});
});

test.each([
  ['once more after a sign-in that was needed only then', true, { data }],
  ['no second time for whoever comes after a sign-out', false, {}],
])('what was just opened is opened %s', async (_, isExpired, expected) => {
  saveToStorage(LOCAL_STORAGE_DATA_KEY.USER_INFO, { id: 1 } as User);
  await run(signedIn, pressed, opened, () => resetAllData(isExpired), setLogin(false));
  expect(await run(signedIn, opened)).toEqual(expected);
});
