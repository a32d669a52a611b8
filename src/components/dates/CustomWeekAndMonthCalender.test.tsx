import { fireEvent, render, screen } from '@testing-library/react-native';
import { addTexts } from '@/foundation/texts';
import { texts } from '../texts';
import { CustomWeekAndMonthCalender } from './CustomWeekAndMonthCalender';

addTexts(texts);

/** One of them may be today, and say so. */
const day = (name: string) => screen.getByRole('radio', { name: new RegExp(`^${name}`) });

test('a week shows its selected day and takes another one, within the bounds', () => {
  const press = jest.fn();
  const days = { shown: '2026-12-22', selectedDate: '2026-12-22', from: '2026-12-22' };
  render(<CustomWeekAndMonthCalender {...days} onShow={jest.fn()} onPressDate={press} />);
  expect(screen.getAllByRole('radio')).toHaveLength(7);
  expect(day('Tuesday, 22 December 2026')).toBeChecked();
  fireEvent.press(day('Monday, 21 December 2026'));
  expect(press).not.toHaveBeenCalled();
  fireEvent.press(day('Saturday, 26 December 2026'));
  expect(press).toHaveBeenCalledWith('2026-12-26');
});

test('a month shows all its days', () => {
  const press = jest.fn();
  render(
    <CustomWeekAndMonthCalender calenderViewType="month" shown="2027-01-31" onShow={jest.fn()} onPressDate={press} />,
  );
  expect(screen.getAllByRole('radio')).toHaveLength(31);
  fireEvent.press(day('Friday, 1 January 2027'));
  expect(press).toHaveBeenCalledWith('2027-01-01');
});
