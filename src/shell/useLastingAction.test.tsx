import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { resetAllData } from '@/foundation/api';
import { setNotificationPayload } from '@/foundation/app/routines';
import { notificationPayloadSelector } from '@/foundation/app/selectors';
import { LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { createAppStore } from '@/foundation/store/createAppStore';
import { useLastingAction } from './useLastingAction';

/** The app from one start to the next: what waits when it has started, and what is pressed then. */
async function run(pressed?: object) {
  const store = createAppStore();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { unmount } = await renderHook(useLastingAction, { wrapper });
  const waiting = notificationPayloadSelector(store.getState());
  if (pressed) await act(async () => store.dispatch(setNotificationPayload(pressed)));
  await unmount();
  return waiting;
}

const data = { action: 'open_module_details', payload: '{"module":"routine"}' };

test('a reminder that was pressed before the sign-in still waits after a restart, until it is opened', async () => {
  expect(await run({ notification: { title: 'Leo: time for Iron' }, data })).toEqual({});
  expect(await run()).toEqual({ data });
  expect(await run({})).toEqual({ data });
  expect(await run()).toEqual({});
});

test.each([
  ['once more after a sign-in that was needed only then', true, { data }],
  ['not for whoever comes after a sign-out', false, {}],
])('what was just opened is opened %s', async (_, isExpired, expected) => {
  await run({ data });
  await run({});
  saveToStorage(LOCAL_STORAGE_DATA_KEY.USER_INFO, { id: 1 });
  resetAllData(isExpired);
  expect(await run({})).toEqual(expected);
});
