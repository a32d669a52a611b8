import { fireEvent, render, screen } from '@testing-library/react-native';
import { addTexts } from '@/foundation/texts';
import { texts } from '../texts';
import { WeekStrip } from './WeekStrip';

addTexts(texts);

/** One of them may be today, and say so. */
const day = (name: string) => screen.getByRole('radio', { name: new RegExp(`^${name}`) });

test('a week shows its selected day and takes another one, within the bounds', () => {
  const press = jest.fn();
  render(<WeekStrip day="2026-12-22" from="2026-12-22" onDay={press} />);
  expect(screen.getAllByRole('radio')).toHaveLength(7);
  expect(day('Tuesday, 22 December 2026')).toBeChecked();
  fireEvent.press(day('Monday, 21 December 2026'));
  expect(press).not.toHaveBeenCalled();
  fireEvent.press(day('Saturday, 26 December 2026'));
  expect(press).toHaveBeenCalledWith('2026-12-26');
});
