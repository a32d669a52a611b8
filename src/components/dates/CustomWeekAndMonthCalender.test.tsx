import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { createRef } from 'react';
import { addTexts } from '@/foundation/texts';
import { texts } from '../texts';
import { type CalendarOperations, CustomWeekAndMonthCalender } from './CustomWeekAndMonthCalender';

addTexts(texts);

const day = (name: string) => screen.getByRole('radio', { name });

test('the week strip shows the selected week, turns its pages and reports them', () => {
  const ref = createRef<CalendarOperations>();
  const week = jest.fn();
  const press = jest.fn();
  render(
    <CustomWeekAndMonthCalender
      ref={ref}
      calenderViewType="date"
      isWeekMode
      selectedDate="2026-12-22 00:00"
      minimumDate="2026-12-22"
      onWeekChangedInCalender={week}
      onPressDate={press}
    />,
  );
  expect(week).toHaveBeenCalledWith(dayjs('2026-12-21').toISOString(), dayjs('2026-12-27').toISOString());
  fireEvent.press(day('Monday, 21 December 2026'));
  expect(press).not.toHaveBeenCalled();
  fireEvent.press(day('Sunday, 27 December 2026'));
  expect(press).toHaveBeenCalledWith({ dateString: '2026-12-27' });
  act(() => ref.current!.handleNextWeek());
  expect(week).toHaveBeenLastCalledWith(dayjs('2026-12-28').toISOString(), dayjs('2027-01-03').toISOString());
  act(() => ref.current!.triggerWeekScrollEnd('2026-03-04'));
  expect(day('Wednesday, 4 March 2026')).toBeTruthy();
});

test('the month grid reports the month that comes into sight and lets the selection go', () => {
  const month = jest.fn();
  const unselect = jest.fn();
  render(
    <CustomWeekAndMonthCalender
      initialDate="2026-12-01"
      firstAndLastDateOfMonth={month}
      unSelectTheSelectedDate={unselect}
    />,
  );
  expect(month).toHaveBeenCalledWith(undefined);
  fireEvent.press(screen.getByRole('button', { name: 'Next month' }));
  expect(unselect).toHaveBeenCalled();
  expect(month).toHaveBeenLastCalledWith(
    expect.objectContaining({ dateString: '2027-01-01', year: 2027, month: '01' }),
  );
  expect(day('Friday, 1 January 2027')).toBeTruthy();
});
