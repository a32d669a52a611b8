import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { Sheet } from './Sheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

test('a second sheet waits until the first has left, which keeps its content on the way out', () => {
  const sheets = (first: boolean) => (
    <>
      <Sheet visible={first}>
        <Text>{first ? 'Pick a time' : 'nothing'}</Text>
      </Sheet>
      <Sheet visible={!first}>
        <Text>Saved</Text>
      </Sheet>
    </>
  );
  const { rerender } = render(sheets(true));
  rerender(sheets(false));
  expect(screen.getByText('Pick a time')).toBeTruthy();
  expect(screen.queryByText('Saved')).toBeNull();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Pick a time')).toBeNull();
  expect(screen.getByText('Saved')).toBeTruthy();
});

test.each([
  [{}, 1],
  [{ back: false }, 0],
])('the back key closes unless told otherwise: %o', (closes, times) => {
  const onClose = jest.fn();
  render(<Sheet visible onClose={onClose} closes={closes} />);
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  expect(onClose).toHaveBeenCalledTimes(times);
});
