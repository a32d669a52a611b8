import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/foundation/store/createAppStore';
import { addTexts } from '@/foundation/texts';
import { texts } from '../texts';
import { RepeatContainer, type RepeatEditor } from './RepeatContainer';
import { appointmentFrequency } from './repeatTables';

addTexts(texts);

const choose = (name: string | RegExp, option: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  fireEvent.press(screen.getByRole('radio', { name: option }));
  act(() => jest.runAllTimers());
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function editor(initialValue?: object) {
  const ref = createRef<RepeatEditor>();
  render(
    <Provider store={createAppStore()}>
      <RepeatContainer
        ref={ref}
        title="Repeat"
        repeatFrequencyArray={appointmentFrequency}
        initialValue={initialValue}
      />
    </Provider>,
  );
  return () => {
    let answer!: ReturnType<RepeatEditor['getRepeatConfig']>;
    act(() => {
      answer = ref.current!.getRepeatConfig();
    });
    return answer;
  };
}

test('a series takes shape step by step, and says what is missing', () => {
  const answer = editor();
  expect(answer()).toEqual({ isRepeatOn: false, isValid: true, repeatConfigObject: { isRepeatOn: false } });
  fireEvent(screen.getByLabelText('Repeat'), 'valueChange', true);
  expect(screen.getByText('Choose how often it repeats')).toBeTruthy();
  choose(/^Frequency/, 'Weekly');
  expect(answer().isValid).toBe(false);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Saturday' }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Sunday' }));
  fireEvent.changeText(screen.getByLabelText('Every'), '2');
  expect(answer()).toMatchObject({ isValid: true, repeatConfigObject: { freq: 2, interval: 2, byweekday: 'SU,SA' } });
  choose(/^Frequency/, 'Monthly');
  fireEvent.press(screen.getByRole('radio', { name: 'On a weekday' }));
  choose(/^Which one/, 'Last');
  choose(/^Weekday/, 'Weekend day');
  expect(answer()).toMatchObject({
    isValid: true,
    repeatConfigObject: { freq: 1, interval: 1, byweekday: 'SA,SU', ontheday: -1, bymonthday: '' },
  });
});

test('a stored series fills the editor', () => {
  const repeatConfig = {
    isRepeatOn: true,
    freq: 2,
    interval: 3,
    until: '2030-01-05T05:00:00.000Z',
    byweekday: 'MO,WE',
  };
  const answer = editor({ repeatConfig });
  expect(screen.getByText('05-Jan-2030')).toBeTruthy();
  expect(answer()).toMatchObject({ isValid: true, repeatConfigObject: { freq: 2, interval: 3, byweekday: 'MO,WE' } });
});
