import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { onScreen } from '@/foundation/onScreen';
import { addTexts } from '@/foundation/texts';
import { texts } from '../texts';
import { fakeClock } from './clockFake';
import { RepeatContainer } from './RepeatContainer';
import { getRepeatConfig, missingIn, noRepeat } from './repeatChoice';
import { appointmentFrequency } from './repeatTables';

addTexts(texts);
fakeClock();

const choose = (name: string | RegExp, option: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  fireEvent.press(screen.getByRole('radio', { name: option }));
  act(() => jest.runOnlyPendingTimers());
};

let answer = noRepeat;

function Form() {
  const [value, setValue] = useState(noRepeat);
  answer = value;
  return (
    <RepeatContainer title="Repeat" value={value} onChange={setValue} frequencies={appointmentFrequency} isTried />
  );
}

test('a series takes shape step by step, and says what is missing', () => {
  render(<Form />, onScreen());
  fireEvent.press(screen.getByLabelText('Repeat'));
  expect(screen.getByText('Choose how often it repeats')).toBeTruthy();
  choose(/^Frequency/, 'Weekly');
  expect(screen.getByText('Choose at least one day')).toBeTruthy();
  fireEvent.press(screen.getByRole('checkbox', { name: 'Saturday' }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Sunday' }));
  choose('Every, 1 week', '2 weeks');
  fireEvent.press(screen.getByRole('button', { name: /^End date/ }));
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  act(() => jest.runOnlyPendingTimers());
  expect(missingIn(answer, new Date())).toBeUndefined();
  expect(getRepeatConfig(answer, new Date())).toMatchObject({ freq: 2, interval: 2, byweekday: 'SU,SA' });

  choose(/^Frequency/, 'Monthly');
  fireEvent.press(screen.getByRole('radio', { name: 'On a weekday' }));
  choose(/^Which one/, 'Last');
  choose(/^Weekday/, 'Weekend day');
  const monthly = { freq: 1, interval: 1, byweekday: 'SA,SU', ontheday: -1, bymonthday: '' };
  expect(getRepeatConfig(answer, new Date())).toMatchObject(monthly);
});
