import type { ConfigType } from 'dayjs';
import { useSelector } from 'react-redux';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { todayDate, todayDay } from '@/foundation/dates';
import { useToday } from './useToday';

/** `todayDay` and `todayDate` for what stays on the screen: at midnight "Today" becomes "Yesterday". */
export function useDayNames() {
  const today = useToday();
  const units = useSelector(defaultUnitsSelector);
  return {
    dayName: (date: ConfigType, otherPattern?: string, withDate?: boolean) =>
      todayDay(date, otherPattern, withDate, today),
    dayAndTime: (date: ConfigType) => todayDate(date, units, today),
  };
}
