import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { fakeClock } from '@/components/dates/clockFake';
import { setOpenBabyConfirmation } from '@/foundation/app/routines';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { useFirstActivityCheck } from './useFirstActivityCheck';

const KEY = LOCAL_STORAGE_DATA_KEY.FIRST_TIME_ACTIVITY_LOG;

function goOn(record?: object) {
  saveToStorage(KEY, record && { 7: record });
  const state = { app: { babyDetails: { id: 7 } }, answers: {} };
  const dispatch = jest.fn();
  const store = { getState: () => state, subscribe: () => () => {}, dispatch } as any;
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const next = jest.fn();
  renderHook(useFirstActivityCheck, { wrapper }).result.current(next);
  return { next, dispatch };
}

fakeClock();

test('the third log of a baby asks for the date of birth, once, and then goes on', () => {
  const { next, dispatch } = goOn({ activityCount: 3 });
  expect(dispatch).toHaveBeenCalledWith(setOpenBabyConfirmation(true));
  expect(getFromStorage(KEY)).toEqual({ 7: { activityCount: 3, isOpenedModal: true } });
  expect(next).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(200));
  expect(next).toHaveBeenCalledTimes(1);
});

test.each([
  ['no log yet', undefined],
  ['the second log', { activityCount: 2 }],
  ['a later log', { activityCount: 4 }],
  ['a question already asked', { activityCount: 3, isOpenedModal: true }],
])('%s goes on at once', (_, record) => {
  const { next, dispatch } = goOn(record);
  expect(next).toHaveBeenCalledTimes(1);
  expect(dispatch).not.toHaveBeenCalled();
});
