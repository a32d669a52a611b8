import '@/shell/texts';
import type { Baby } from '@contract/babies';
import type { Term } from '@contract/content';
import type { Vaccination } from '@contract/schedules';
import type { Vaccine } from '@contract/vaccinations';
import { formatDate } from '@/foundation/dates';
import { dayOfDose } from './doses';
import { dayOnCard, type Mode, nextDate, vaccinationLog } from './vaccinationLog';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-11T20:15:00') }));
afterEach(() => jest.useRealTimers());

const baby = { dob: new Date('2025-05-11T20:00:00').toISOString() } as Baby;
const vaccine = (isRoutineVaccine: boolean) => ({ id: 'flu', isRoutineVaccine, ageGroups: [] as Term[] }) as Vaccine;
const doseOn = (startDate: string) =>
  ({ id: 'dose', status: 'pending', startDate: `${startDate}T10:30:00.000Z`, vaccination: {} }) as Vaccination;
const logOf = (mode: Mode, dose?: Vaccination, isRoutine = true) =>
  vaccinationLog({ vaccine: vaccine(isRoutine), baby, mode, dose, isVisit: false });
const local = (time: string) => new Date(time).toLocaleString('sv-SE');
const NOW = new Date('2026-05-11T20:15:00').toISOString();

test.each<[string, Vaccination, string]>([
  ['due today: now', doseOn('2026-05-11'), '2026-05-11 20:15:00'],
  ['a few days late: now', doseOn('2026-05-02'), '2026-05-11 20:15:00'],
])('a dose %s', (_, dose, time) => {
  const { status, time: start } = logOf('record', dose).start(NOW, dose);
  expect([status, local(start)]).toEqual(['completed', time]);
});

test('a dose on a card was given after the birth, to the second, and not later today', () => {
  const born = { ...baby, dob: '2026-02-02T17:40:33.000Z' };
  expect(dayOnCard(doseOn('2026-02-02'), born)).toBe(born.dob);
  jest.useFakeTimers({ now: new Date('2026-05-11T08:15:00') });
  expect(local(dayOnCard(doseOn('2026-05-11'), baby))).toBe('2026-05-11 08:15:00');
});

test.each([
  ['2026-02-02', '2026-02-02 12:00:00'],
  ['2025-05-11', '2025-05-11 20:00:00'], // born in the evening
])('nobody but the parent knows when a dose of long ago was given, %s', (day, onCard) => {
  const dose = doseOn(day);
  const log = logOf('record', dose);
  const values = log.start(NOW, dose);
  expect([values.time, log.refuse!(values)]).toEqual(['', 'When was it given? Choose the day.']);
  expect(local(dayOnCard(dose, baby))).toBe(onCard);
  const skipped = log.toRecord({ ...values, status: 'not_complete' });
  expect(local(skipped.startDate)).toBe(onCard);
});

test('what some children get is planned for its age', () => {
  const born = { dob: new Date('2026-02-11T20:00:00').toISOString() } as Baby;
  const at = (value: number) => local(nextDate({ ageGroups: [{ metaData: { value } }] } as Vaccine, born)).slice(0, 10);
  expect([at(9), at(2)]).toEqual(['2026-11-11', '2026-05-18']);
});

test('the next dose is due in a week, of a vaccine without a series after a year', () => {
  expect(local(logOf('nextDose').start(NOW).time)).toBe('2026-05-18 20:15:00');
  const lastDose = { startDate: new Date('2024-02-29T09:00:00').toISOString() } as Vaccination;
  const yearly = vaccinationLog({ vaccine: vaccine(false), baby, mode: 'nextDose', lastDose, isVisit: false });
  expect(local(yearly.start(NOW).time)).toBe('2025-03-01 09:00:00');
});

test('a plan is for a day, whatever the hour; what was given keeps its minute and its symptoms', () => {
  const log = logOf('record', doseOn('2026-05-11'));
  const entered = { time: new Date('2026-05-20T23:50:00').toISOString(), symptoms: ['fever'] };
  expect(log.toRecord({ ...entered, status: 'pending' })).toMatchObject({
    startDate: '2026-05-20T10:30:00.000Z',
    shownStatus: 'pending',
    vaccination: { vaccinationId: 'flu', postVaccineSymptoms: [] },
  });
  expect(log.toRecord({ ...entered, status: 'completed' })).toMatchObject({
    startDate: entered.time,
    vaccination: { postVaccineSymptoms: ['fever'], givenOn: '2026-05-20' },
  });
  expect(log.refuse?.({ ...entered, status: 'completed' })).toBe('This time is still to come');
});

test('a dose keeps the day on the card when the family edits it far away', () => {
  const given = { ...doseOn('2026-05-11'), status: 'completed' as const };
  given.vaccination = { ...given.vaccination, givenOn: '2026-05-12' };
  const edited = { status: 'completed' as const, symptoms: ['fever'] };
  const saved = (time: string) => logOf('record', given).toRecord({ ...edited, time });
  expect(saved(given.startDate)).toMatchObject({ vaccination: { givenOn: '2026-05-12' } });
  expect(saved('2026-05-14T10:30:00.000Z')).toMatchObject({ vaccination: { givenOn: '2026-05-14' } });
  expect(formatDate(dayOfDose(given))).toBe('12 May 2026');
});

test('a fever after a dose needs a doctor at once up to the third month', () => {
  const after = (startDate: string) =>
    logOf('record').alarm?.({ startDate, vaccination: { postVaccineSymptoms: ['fever'] } } as Vaccination, baby);
  const daysOld = (days: number) => new Date(Date.parse(baby.dob) + days * 24 * 3_600_000).toISOString();
  expect([!!after(daysOld(50)), !!after(daysOld(120))]).toEqual([true, false]);
});
