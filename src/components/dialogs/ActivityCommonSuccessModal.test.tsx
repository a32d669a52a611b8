import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setOpenBabyConfirmation } from '@/foundation/app/routines';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { fakeClock } from '../dates/clockFake';
import { ActivityCommonSuccessModal } from './ActivityCommonSuccessModal';

const KEY = LOCAL_STORAGE_DATA_KEY.FIRST_TIME_ACTIVITY_LOG;

function press(record: object | undefined, isError = false) {
  saveToStorage(KEY, record && { 7: record });
  const state = { app_reducer: { babyDetails: { id: 7 } } };
  const dispatch = jest.fn();
  const store = { getState: () => state, subscribe: () => () => {}, dispatch } as any;
  const onPress = jest.fn();
  render(
    <Provider store={store}>
      <ActivityCommonSuccessModal show title="saved" buttonTitle="Continue" onPress={onPress} isError={isError} />
    </Provider>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  return { onPress, dispatch };
}

fakeClock();

test('the third log of a baby asks for the date of birth, once, and then goes on', () => {
  const { onPress, dispatch } = press({ activityCount: 3 });
  expect(dispatch).toHaveBeenCalledWith(setOpenBabyConfirmation(true));
  expect(getFromStorage(KEY)).toEqual({ 7: { activityCount: 3, isOpenedModal: true } });
  expect(onPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(200));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each([
  ['no log yet', undefined, false],
  ['the second log', { activityCount: 2 }, false],
  ['a later log', { activityCount: 4 }, false],
  ['a question already asked', { activityCount: 3, isOpenedModal: true }, false],
  ['an alert', { activityCount: 3 }, true],
])('%s goes on at once', (_, record, isError) => {
  const { onPress, dispatch } = press(record, isError);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(dispatch).not.toHaveBeenCalled();
});
