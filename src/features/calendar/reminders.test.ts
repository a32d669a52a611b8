import type { CalendarItem, DoseReminder, VaccinationReminder, VisitReminder } from '@contract/calendar';
import { groupCalendarItemsByTime, nextOf, shownOf, statusOf } from './reminders';

const at = (time: string) => new Date(`2026-03-10T${time}`);
const NOW = at('10:30');

const occurrence = (id: string, time: string) => {
  const date = at(time).toISOString();
  return { id, date, startDate: date, title: id };
};
const dose = (id: string, time: string, status: DoseReminder['medicine']['status'] = 'pending'): DoseReminder => ({
  ...occurrence(id, time),
  type: 'medicine',
  medicine: {
    ...{ status, medicineTypeString: 'Drops', btMedicineId: 'p1', activityId: id },
    createdDate: at('06:00').toISOString(),
    timeOfDay: { timeOfDay: 'at_specific_time', time, amount: 5 },
  },
});
const vaccine = (id: string, status: DoseReminder['medicine']['status'] = 'pending'): VaccinationReminder => ({
  ...occurrence(id, '16:00'),
  type: 'vaccination',
  vaccination: { status, vaccinationId: 'v1', activityId: id },
});
const visit = (id: string, time: string, isCheckedIn = false, isEvent = false): VisitReminder => ({
  ...occurrence(id, time),
  type: 'appointment',
  appointment: { id, isEvent, isCheckedIn },
});
const read = (items: CalendarItem[]) => items.map(({ id }) => id).join(' ');

test('a day reads like the clock; what has no hour comes first', () => {
  const items = [
    dose('noon', '12:15'),
    vaccine('polio'),
    dose('night', '00:30'),
    visit('walk', '12:15'),
    dose('one', '01:00'),
  ];
  expect(groupCalendarItemsByTime(items).map(({ date, reminders }) => [date?.getHours(), read(reminders)])).toEqual([
    [undefined, 'polio'],
    [0, 'night'],
    [1, 'one'],
    [12, 'noon walk'],
  ]);
  expect(groupCalendarItemsByTime([])).toEqual([]);
});

test('next is what lies ahead and is still open', () => {
  const groups = groupCalendarItemsByTime([
    dose('late', '08:00'),
    visit('early', '10:40', true),
    dose('skipped', '12:00', 'not_complete'),
    dose('next', '14:00'),
    dose('last', '20:00'),
  ]);
  expect(read(nextOf(groups, NOW)!.reminders)).toBe('next');
  expect(nextOf(groups, at('21:00'))).toBeUndefined();
});

const all = [
  dose('taken', '08:00', 'completed'),
  dose('skipped', '09:00', 'not_complete'),
  dose('open', '20:00'),
  vaccine('polio'),
  vaccine('given', 'completed'),
  visit('doctor', '11:00'),
  visit('seen', '09:00', true),
  visit('party', '15:00', false, true),
];
test.each([
  ['all', false, 'taken skipped open polio given doctor seen party'],
  ['all', true, 'skipped open polio doctor party'],
  ['appointments', false, 'doctor seen'],
  ['events', false, 'party'],
  ['medications', true, 'skipped open'],
  ['vaccinations', false, 'polio given'],
] as const)('of %s, completed hidden: %s', (filter, hidesCompleted, expected) =>
  expect(read(shownOf(all, filter, hidesCompleted))).toBe(expected),
);

test.each<[CalendarItem, string | undefined]>([
  [dose('d', '10:00'), 'overdue'],
  [dose('d', '05:00'), 'skipped'], // there was no plan yet
  [dose('d', '11:00'), 'due'],
  [dose('d', '11:00', 'completed'), 'done'],
  [dose('d', '09:00', 'not_complete'), 'skipped'],
  [{ ...dose('d', '11:00'), date: '2026-03-12T11:00:00.000Z' }, undefined],
  [vaccine('v'), 'due'],
  [{ ...vaccine('v'), startDate: '2026-03-08T10:30:00.000Z' }, 'overdue'],
  [{ ...vaccine('v'), startDate: '2026-03-12T10:30:00.000Z' }, undefined],
  [visit('a', '11:00'), undefined],
  [visit('a', '10:00'), 'due'], // nobody is ill of it,
  [visit('a', '10:00', true), 'done'],
])('%j is %s', (item, status) => expect(statusOf(item, NOW)).toBe(status));
