import { REPEAT_FREQUENCY } from '@contract/codes';
import { getRepeatConfig, missingIn, noRepeat, type RepeatChoice, repeatChoiceOf, withFrequency } from './repeatChoice';

const { YEARLY, MONTHLY, WEEKLY, DAILY } = REPEAT_FREQUENCY;
const now = new Date('2024-03-01T10:00:00.000Z');
const until = '2024-03-10T08:00:00.000Z';
const every = (freq: RepeatChoice['freq'], more: Partial<RepeatChoice> = {}): RepeatChoice => ({
  ...withFrequency({ ...noRepeat, on: true, until }, freq!),
  ...more,
});

test('names the first thing that is missing', () => {
  const cases: [RepeatChoice, string | undefined][] = [
    [noRepeat, undefined],
    [{ ...noRepeat, on: true }, 'appointments.selectFrequency'],
    [every(DAILY), undefined],
    [every(DAILY, { until: undefined }), 'appointments.selectEndDate'],
    [every(DAILY, { until: '2024-02-28T10:00:00.000Z' }), 'validation.endDateCannotBeLessThenTheStartDate'],
    [every(DAILY, { until: '2026-12-30T10:00:00.000Z' }), undefined],
    [every(DAILY, { until: '2027-01-02T10:00:00.000Z' }), 'validation.cannotScheduleMorethen2years'],
    [every(WEEKLY), 'appointments.selectAtleastOnWeekDay'],
    [every(WEEKLY, { weekdays: ['MO'] }), undefined],
    [every(MONTHLY), 'appointments.selectAtleastOnMonthDate'],
    [every(MONTHLY, { onThe: true, position: 2 }), 'appointments.pleaseSelectOptions'],
    [every(MONTHLY, { onThe: true, position: 2, positionDays: 'TU' }), undefined],
    [every(YEARLY, { onThe: true, position: 1, positionDays: 'MO' }), 'appointments.selectAtleastOnMonth'],
    [every(YEARLY, { months: [1], onThe: true }), 'appointments.pleaseSelectOptions'],
    [every(DAILY, { until: undefined }), 'appointments.selectEndDate'],
  ];
  for (const [choice, missing] of cases) expect(missingIn(choice, now)?.text).toBe(missing);
});

test('writes days in calendar order and ends with the last local day', () => {
  const end = new Date(until);
  end.setHours(23, 59, 59, 999);
  expect(getRepeatConfig(every(WEEKLY, { weekdays: ['SA', 'SU'], interval: 2 }), now)).toStrictEqual({
    isRepeatOn: true,
    freq: WEEKLY,
    dtstart: now.toISOString(),
    interval: 2,
    count: 0,
    until: end.toISOString(),
    byweekday: 'SU,SA',
    bymonthday: '',
    bymonth: '',
    ontheday: 0,
  });
  expect(getRepeatConfig(noRepeat, now)).toStrictEqual({ isRepeatOn: false });
});

test('fills the editor with what it wrote', () => {
  const choices = [
    every(WEEKLY, { weekdays: ['MO', 'WE'], interval: 2 }),
    every(MONTHLY, { monthdays: [1, 15] }),
    every(MONTHLY, { onThe: true, position: -1, positionDays: 'SA,SU' }),
    every(YEARLY, { months: [1, 12], onThe: true, position: 2, positionDays: 'MO,TU,WE,TH,FR' }),
  ];
  for (const choice of choices) {
    const record = getRepeatConfig(choice, now);
    expect(getRepeatConfig(repeatChoiceOf(record), now)).toStrictEqual(record);
  }
  expect(repeatChoiceOf({ isRepeatOn: true, freq: WEEKLY, byweekday: null } as never).weekdays).toStrictEqual([]);
});
