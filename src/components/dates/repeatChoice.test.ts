import { REPEAT_FREQUENCY } from '@contract/codes';
import { toggled } from '@/foundation/helpers';
import {
  build,
  noRepeat,
  parse,
  type RepeatChoice,
  switched,
  validate,
  withFrequency,
  withInterval,
} from './repeatChoice';

const { YEARLY, MONTHLY, WEEKLY, DAILY } = REPEAT_FREQUENCY;
const now = new Date('2024-03-01T10:00:00.000Z');
const on = switched(noRepeat(now), true);
const every = (freq: RepeatChoice['freq'], more: Partial<RepeatChoice> = {}) => ({
  ...withFrequency(on, freq!),
  ...more,
});

test('names the first thing that is missing', () => {
  const cases: [RepeatChoice, string | undefined][] = [
    [noRepeat(now), undefined],
    [on, 'appointments.selectFrequency'],
    [every(DAILY), undefined],
    [every(DAILY, { interval: '' }), 'appointments.enterTheInterval'],
    [every(DAILY, { interval: '0' }), 'appointments.enterTheInterval'],
    [every(WEEKLY), 'appointments.selectAtleastOnWeekDay'],
    [every(WEEKLY, { weekdays: ['MO'] }), undefined],
    [every(MONTHLY), 'appointments.selectAtleastOnMonthDate'],
    [every(MONTHLY, { onThe: true, position: 2 }), 'appointments.pleaseSelectOptions'],
    [every(MONTHLY, { onThe: true, position: 2, positionDays: 'TU' }), undefined],
    [every(YEARLY, { onThe: true, position: 1, positionDays: 'MO' }), 'appointments.selectAtleastOnMonth'],
    [every(YEARLY, { months: [1], onThe: true }), 'appointments.pleaseSelectOptions'],
    [every(DAILY, { until: undefined }), 'appointments.selectEndDate'],
  ];
  for (const [choice, missing] of cases) expect(validate(choice)).toBe(missing);
});

test('writes days in calendar order and ends with the last local day', () => {
  const weekly = every(WEEKLY, { weekdays: toggled(['SA'], 'SU'), interval: '2', until: '2024-03-10T08:00:00.000Z' });
  const end = new Date('2024-03-10T08:00:00.000Z');
  end.setHours(23, 59, 59, 999);
  expect(build(weekly, now)).toStrictEqual({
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
  expect(build(switched(weekly, false), now)).toStrictEqual({ isRepeatOn: false });
});

test('fills the editor with what it wrote', () => {
  const options = { frequencies: [YEARLY, MONTHLY, WEEKLY], over: noRepeat(now) };
  const choices = [
    every(WEEKLY, { weekdays: ['MO', 'WE'], interval: '2' }),
    every(MONTHLY, { monthdays: [1, 15] }),
    every(MONTHLY, { onThe: true, position: -1, positionDays: 'SA,SU' }),
    every(YEARLY, { months: [1, 12], onThe: true, position: 2, positionDays: 'MO,TU,WE,TH,FR' }),
  ];
  for (const choice of choices) {
    const record = build(choice, now);
    expect(build(parse(record, options), now)).toStrictEqual(record);
  }
  // A frequency that is not offered counts as none.
  expect(parse(build(every(DAILY), now), options).freq).toBeUndefined();
  expect(parse({ isRepeatOn: true, freq: WEEKLY, byweekday: null }, options).weekdays).toStrictEqual([]);
});

test('takes digits alone as an interval, and an emptied one with its days', () => {
  const weekly = every(WEEKLY, { weekdays: ['MO'] });
  expect(withInterval(weekly, 'x')).toBe(weekly);
  expect(withInterval(weekly, '-1')).toBe(weekly);
  expect(withInterval(weekly, '3').interval).toBe('3');
  expect(withInterval(weekly, '').weekdays).toStrictEqual([]);
});
