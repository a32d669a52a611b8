import { renderHook } from '@testing-library/react-native';
import { onScreen } from './onScreen';
import { useDraft } from './useDraft';

const HOUR = 3_600_000;
const { wrapper } = onScreen();
const open = (name: string) => renderHook(() => useDraft<string>(name), { wrapper }).result.current;

test('what was typed stays for a day, and what was sent until it is dropped, however much is begun meanwhile', () => {
  jest.useFakeTimers();
  open('to the doctor').keep('She has 39.2', true);
  for (let post = 0; post < 12; post++) open(`comment ${post}`).keep('Same here', false);
  jest.advanceTimersByTime(23 * HOUR);
  expect(open('comment 1').found?.values).toBe('Same here');
  jest.advanceTimersByTime(2 * HOUR);
  expect(open('comment 1').found).toBeUndefined();
  const letter = open('to the doctor');
  expect(letter.found?.values).toBe('She has 39.2');
  letter.drop();
  expect(open('to the doctor').found).toBeUndefined();
  jest.useRealTimers();
});
