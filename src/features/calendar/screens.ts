import { screen } from '@/components/screen';

/** `selectedDateForCalender` is the day that it opens on, today unless told. */
const calendar = screen<{ selectedDateForCalender?: string }>(() => import('./CalenderDashboard'));

export const screens = {
  /** In its tab. */
  Calendar: calendar,
  Calender: calendar,
  TodaysReminders: screen(() => import('./TodaysReminders')),
};
