import { REPEAT_FREQUENCY, type RepeatFrequency, VISIT_TYPE } from '@contract/codes';
import { WEEKEND_DAYS, WORKING_DAYS } from './repeatChoice';

interface OptionEntry {
  id: number;
  title: string;
  translationKey?: string;
  value: string;
}
export type FrequencyOption = OptionEntry & { id: RepeatFrequency };

const entries = <Entry extends OptionEntry>(
  group: string,
  rows: [id: Entry['id'], title: string, value: string, key: string][],
) =>
  rows.map(([id, title, value, key]) => ({
    id,
    title,
    translationKey: `appointment.${group}.${key}`,
    value,
  })) as Entry[];

export const visitTypeArray = entries('visitTypeArray', [
  [1, 'Checkup', VISIT_TYPE.CHECKUP, 'checkup'],
  [2, 'Illness', VISIT_TYPE.ILLNESS, 'illness'],
  [3, 'Follow_up', VISIT_TYPE.FOLLOW_UP, 'followup'],
  [4, 'Vaccination', VISIT_TYPE.VACCINATION, 'vccination'],
  [5, 'Other', VISIT_TYPE.OTHER, 'other'],
]);

export const appointmentFrequency = entries<FrequencyOption>('appointmentFrequency', [
  [REPEAT_FREQUENCY.DAILY, 'Daily', 'daily', 'daily'],
  [REPEAT_FREQUENCY.WEEKLY, 'Weekly', 'weekly', 'weekly'],
  [REPEAT_FREQUENCY.MONTHLY, 'Monthly', 'monthly', 'monthly'],
]);

/** Positions of a weekday in the month. */
export const daySeriesNumber = entries('daySeriesNumber', [
  [1, 'First', 'first', 'first'],
  [2, 'Second', 'second', 'second'],
  [3, 'Third', 'third', 'third'],
  [4, 'Fourth', 'fourth', 'fourth'],
  [5, 'Fifth', 'fifth', 'fifth'],
  [-1, 'Last', 'last', 'last'],
]);

export const weekDaysSeriesNumber = entries('weekDaysSeriesNumber', [
  [1, 'Monday', 'MO', 'monday'],
  [2, 'Tuesday', 'TU', 'tuesday'],
  [3, 'Wednesday', 'WE', 'wednesday'],
  [4, 'Thursday', 'TH', 'thursday'],
  [5, 'Friday', 'FR', 'friday'],
  [6, 'Satuday', 'SA', 'satuday'],
  [7, 'Sunday', 'SU', 'sunday'],
  [8, 'Weekdays', WORKING_DAYS, 'weekdays'],
  [9, 'Weekend days', WEEKEND_DAYS, 'weekendDays'],
]);
