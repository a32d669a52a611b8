import { screen } from '@/components/screen';

export const screens = {
  /** `selectedDateForCalender` is the day that it opens on, today unless told. */
  Calender: screen<{ selectedDateForCalender?: string }>(() => import('./CalenderDashboard')),
  TodaysReminders: screen(() => import('./TodaysReminders')),
};
