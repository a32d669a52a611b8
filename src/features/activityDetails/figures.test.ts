import '@/shell/activities';
import '@/shell/texts';
import type { DefaultUnit } from '@contract/account';
import type { Activity, ActivitySummary } from '@contract/activities';
import { getBackgroundColor } from '@/features/activities/visual';
import { diaperReview } from '@/features/diaper/review';
import { feedingReviews } from '@/features/feeding/review';
import { pumpingReview } from '@/features/pumping/review';
import { sleepReview } from '@/features/sleep/review';
import { temperatureReview } from '@/features/temperature/review';
import { colors } from '@/foundation/theme';
import { rowsOf } from './figures';
import type { ReviewKind } from './useActivityDetails';

const metric: DefaultUnit[] = [
  { type: 'volume', unit: 'ml' },
  { type: 'weight', unit: 'kg' },
  { type: 'temperature', unit: 'c' },
  { type: 'hour_format', unit: '24hr' },
];
const imperial: DefaultUnit[] = [
  { type: 'volume', unit: 'oz' },
  { type: 'weight', unit: 'lbs' },
  { type: 'temperature', unit: 'f' },
  { type: 'hour_format', unit: '12hr' },
];

const heat = (min: number, avg: number, max: number, count: number) => ({
  min_temperature: min,
  avg_temperature: avg,
  max_temperature: max,
  count,
});

test.each<[string, ReviewKind, object, DefaultUnit[], string[]]>([
  [
    'both sides',
    feedingReviews.nursing,
    [{ nursing_left_duration: 600, nursing_right_duration: 330, count: 4 }],
    metric,
    ['10 m', '5 m 30 s', '7 m 45 s', '4'],
  ],
  [
    'one side',
    feedingReviews.nursing,
    [{ nursing_left_duration: 600, nursing_right_duration: 0, count: 1 }],
    metric,
    ['10 m', '-', '10 m', '1'],
  ],
  ['no feed', feedingReviews.nursing, [], metric, ['-', '-', '-', '-']],
  [
    'bottles of several rows',
    feedingReviews.bottle,
    [
      { bottle_amount: 241, bottle_count: 2, min_bottle_amount: 0, max_bottle_amount: 140, count: 2 },
      { bottle_amount: 120, bottle_count: 1, min_bottle_amount: 50, max_bottle_amount: 120, count: 3 },
    ],
    metric,
    ['50 ml', '140 ml', '120 ml', '5'],
  ],
  ['no bottle, in ounces', feedingReviews.bottle, [], imperial, ['0 oz', '0 oz', '0 oz', '0']],
  [
    'a day asleep',
    sleepReview,
    {
      day: { total_duration: 10_800 },
      night: { total_duration: 38_430 },
      count: 2,
      avg_duration: 16_410,
      avg_interval: 10_200,
    },
    metric,
    ['3 h', '10 h 40 m', '4 h 33 m', '2 h 50 m'],
  ],
  [
    'one sleep has no gap',
    sleepReview,
    { day: { total_duration: 0 }, night: { total_duration: 60 }, count: 1, avg_duration: 60 },
    metric,
    ['0 s', '1 m', '1 m', '-'],
  ],
  ['no sleep', sleepReview, [], metric, ['-', '-', '-', '-']],
  [
    'wet diapers alone',
    diaperReview,
    [{ diaper_type: 'wet', count: '1' }],
    metric,
    ['1 time', ...Array(3).fill('0 times')],
  ],
  [
    'readings of two rows',
    temperatureReview,
    [heat(98.6, 99.5, 100.4, 1), heat(97.7, 101.3, 104, 3)],
    metric,
    ['36.5 °C', '40.0 °C', '38.3 °C', '4'],
  ],
  [
    'readings in Fahrenheit',
    temperatureReview,
    [heat(98.6, 99.5, 100.4, 1)],
    imperial,
    ['98.6 °F', '100.4 °F', '99.5 °F', '1'],
  ],
])('sums up %s', (_, { trends }, results, units, values) => {
  const figures = trends!(rowsOf(results as ActivitySummary['results']), { units });
  expect(figures.map(({ value }) => value)).toEqual(values);
});

describe('the newest record', () => {
  const now = new Date(2026, 5, 10, 12);
  beforeEach(() => jest.useFakeTimers({ now }));
  afterEach(() => jest.useRealTimers());

  const at = (day: number, hour: number, minute = 0) => new Date(2026, 5, day, hour, minute).toISOString();
  const record = (activityType: string, fields: object) =>
    ({ activityType, startDate: at(10, 8), endDate: at(10, 9, 20), ...fields }) as Activity;

  test.each<[string, ReviewKind, Activity, object, object, (string | undefined)[]]>([
    [
      'nursing',
      feedingReviews.nursing,
      record('feeding', {
        feeding: { feedType: 'nursing', nursing: { duration: 3930, leftBreastDuration: 3930, rightBreastDuration: 0 } },
      }),
      {},
      { amount: '1 h 5 m', line: 'Today at 09:20' },
      ['1 h 5 m', '-'],
    ],
    [
      'a nap',
      sleepReview,
      record('sleep', { sleep: { duration: 330 } }),
      { units: imperial },
      { amount: '5 m 30 s', line: 'Today, 8:00 AM – 9:20 AM' },
      ['2 h 40 m'],
    ],
    [
      'a night some days ago',
      sleepReview,
      record('sleep', { startDate: at(5, 21), endDate: at(6, 5), sleep: { duration: 28_800 } }),
      { units: imperial },
      { amount: '8 h', line: 'Fri, 5 Jun, 9:00 PM – 5:00 AM' },
      [],
    ],
    [
      'the sleep before this one',
      sleepReview,
      record('sleep', { sleep: { duration: 60 } }),
      { isAsleep: true },
      { amount: '1 m' },
      [],
    ],
    [
      'a diaper with a rash',
      diaperReview,
      record('diaper', { diaper: { type: 'wet', color: '#4E6A00', skinRash: 'Mild' } }),
      {},
      { text: 'Wet', picture: 'wet', line: '2 h 40 m ago' },
      ['Green', 'Mild'],
    ],
    [
      'a diaper of a colour',
      diaperReview,
      record('diaper', { diaper: { type: 'dirty', color: '#EEDD00' } }),
      {},
      {},
      ['#EEDD00'],
    ],
    [
      'pumped milk',
      pumpingReview,
      record('pumping', {
        pumping: { amount: 120, leftBreastAmount: 120, rightBreastAmount: 0, amountUnit: 'ml' },
      }),
      {},
      { amount: '120 ml' },
      ['120 ml', '0 ml'],
    ],
    [
      'fever',
      temperatureReview,
      record('temperature', { temperature: { temperature: 38.5, unit: 'c', mode: 'ear' } }),
      { units: imperial, summary: { results: [{ max_temperature: 101.3 }] } },
      { amount: '101.3 °F' },
      ['Ear', '101.3 °F'],
    ],
  ])('%s', (_, { newest }, latest, background, expected, values) => {
    const view = newest(latest, { units: metric, now, ...background });
    expect(view).toMatchObject(expected);
    expect(view.sides.map(({ value, dot }) => value ?? dot)).toEqual(values);
  });
});

test.each<[string, object | undefined, string | undefined]>([
  ['a feed of its kind', { activityType: 'feeding', feeding: { feedType: 'nursing' } }, colors.bluishCyan],
  ['any other feed', { activityType: 'feeding' }, colors.parisGreen],
  ['another activity', { activityType: 'other', otherActivityType: 'tummy-time' }, colors.cloverGreen],
  ['one that parents made up', { activityType: 'other', otherActivityType: 'judo' }, undefined],
  ['nothing', undefined, undefined],
])('the colour of %s', (_, record, color) => {
  expect(getBackgroundColor(record as Activity)).toBe(color);
});
