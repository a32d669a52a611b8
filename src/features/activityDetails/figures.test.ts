import type { Activity, ActivitySummary, DefaultUnit } from '@contract/types';
import { texts as activityTexts } from '@/features/activities/texts';
import { addTexts } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { getBackgroundColor } from './analyticsOptions';
import { lastRecordOf, ordinal } from './lastRecord';
import { texts } from './texts';
import { trendsOf } from './trends';

addTexts(activityTexts);
addTexts(texts);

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

test.each<[string, string, object, DefaultUnit[], string[]]>([
  [
    'both sides',
    'feeding nursing',
    [{ nursing_left_duration: 600, nursing_right_duration: 330, count: 4 }],
    metric,
    ['10 m', '5 m 30 s', '7 m 45 s', '4'],
  ],
  [
    'one side',
    'feeding nursing',
    [{ nursing_left_duration: 600, nursing_right_duration: 0, count: 1 }],
    metric,
    ['10 m', '-', '10 m', '1'],
  ],
  ['no feed', 'feeding nursing', [], metric, ['-', '-', '-', '-']],
  [
    'bottles of several rows',
    'feeding bottle',
    [
      { bottle_amount: 240, bottle_count: 2, min_bottle_amount: 0, max_bottle_amount: 140, count: 2 },
      { bottle_amount: 120, bottle_count: 1, min_bottle_amount: 50, max_bottle_amount: 120, count: 3 },
    ],
    metric,
    ['50 ml', '140 ml', '120 ml', '5'],
  ],
  ['no bottle, in ounces', 'feeding bottle', [], imperial, ['0 oz', '0 oz', '0 oz', '0']],
  [
    'a day asleep',
    'sleep',
    { day: { total_duration: 10_800 }, night: { total_duration: 38_430 }, count: 3, avg_interval: 10_200 },
    metric,
    ['3 h', '10 h 40 m', '4 h 33 m', '2 h 50 m'],
  ],
  [
    'one sleep has no gap',
    'sleep',
    { day: { total_duration: 0 }, night: { total_duration: 60 }, count: 1, avg_interval: 0 },
    metric,
    ['0 s', '1 m', '1 m', '-'],
  ],
  ['no sleep', 'sleep', [], metric, ['-', '-', '-', '-']],
  [
    'wet diapers alone',
    'diaper',
    [{ diaper_type: 'wet', count: '1' }],
    metric,
    ['1 time', ...Array(3).fill('0 times')],
  ],
  [
    'readings of two rows',
    'temperature',
    [heat(98.6, 99.5, 100.4, 1), heat(97.7, 101.3, 104, 3)],
    metric,
    ['36.5 °C', '40.0 °C', '38.3 °C', '4'],
  ],
  [
    'readings in Fahrenheit',
    'temperature',
    [heat(98.6, 99.5, 100.4, 1)],
    imperial,
    ['98.6 °F', '100.4 °F', '99.5 °F', '1'],
  ],
  ['solid food', 'feeding solids', [{ solids_count: 2, count: 1 }], metric, []],
])('sums up %s', (_, activity, results, units, values) => {
  const [type, subType] = activity.split(' ');
  const trends = trendsOf(type!, subType, results as ActivitySummary['results'], { units });
  expect(trends.map(({ value }) => value)).toEqual(values);
});

describe('the newest record', () => {
  const now = new Date(2026, 5, 10, 12);
  beforeEach(() => jest.useFakeTimers({ now }));
  afterEach(() => jest.useRealTimers());

  const at = (day: number, hour: number, minute = 0) => new Date(2026, 5, day, hour, minute).toISOString();
  const record = (activityType: string, fields: object) =>
    ({ activityType, startDate: at(10, 8), endDate: at(10, 9, 20), ...fields }) as Activity;
  const sides = (view: ReturnType<typeof lastRecordOf>) => view?.sides.map(({ value, dot }) => value ?? dot);

  test.each<[string, Activity, object, object, (string | undefined)[]]>([
    [
      'nursing',
      record('feeding', {
        feeding: { feedType: 'nursing', nursing: { duration: 3930, leftBreastDuration: 3930, rightBreastDuration: 0 } },
      }),
      {},
      { amount: '1 hrs 5 min', line: 'Today at 09:20' },
      ['65 min', '-'],
    ],
    [
      'a nap',
      record('sleep', { sleep: { duration: 330 } }),
      { units: imperial },
      { amount: '5 min 30 sec', line: 'Today at 8:00 AM' },
      ['2 h 40 m'],
    ],
    [
      'a night some days ago',
      record('sleep', { startDate: at(5, 21), endDate: at(6, 5), sleep: { duration: 28_800 } }),
      { units: imperial },
      { amount: '8 hrs', line: 'Fri, 05-Jun-2026' },
      ['4 days'],
    ],
    [
      'the sleep before this one',
      record('sleep', { sleep: { duration: 60 } }),
      { isAsleep: true },
      { amount: '1 min' },
      [],
    ],
    [
      'a diaper with a rash',
      record('diaper', { diaper: { type: 'wet', color: '#EEDD00', skinRash: 'Mild' } }),
      {},
      { text: 'WET', picture: 'wet', line: '3 hours ago' },
      ['Mild'],
    ],
    ['a diaper of a colour', record('diaper', { diaper: { type: 'dirty', color: '#EEDD00' } }), {}, {}, ['#EEDD00']],
    [
      'pumped milk',
      record('pumping', {
        pumping: { amount: 120, leftBreastAmount: 120, rightBreastAmount: 0, amountUnit: 'ml' },
      }),
      {},
      { amount: '120 ml' },
      ['120 ml', '0 ml'],
    ],
    [
      'fever',
      record('temperature', { temperature: { temperature: 38.5, unit: 'c', mode: 'ear' } }),
      { units: imperial, summary: { results: [{ max_temperature: 101.3 }] } },
      { amount: '101.3 °F' },
      ['Ear', '101.3 °F'],
    ],
    [
      'weight, with the change in the same unit',
      record('growth', { growth: { weight: 5, weightUnit: 'kg' } }),
      {
        units: imperial,
        subType: 'weight',
        previous: record('growth', { growth: { weight: 4, weightUnit: 'kg' } }),
        summary: { results: [], percentile: { weight: 'p50' } },
      },
      { amount: '11.02 lbs' },
      ['50th', '2.20'],
    ],
  ])('%s', (_, newest, background, expected, values) => {
    const view = lastRecordOf(newest, { units: metric, now, ...background });
    expect(view).toMatchObject(expected);
    expect(sides(view)).toEqual(values);
  });

  test.each(Object.entries({ p1: '1st', p2: '2nd', p3: '3rd', p11: '11th', p21: '21st', p97: '97th', '': '-' }))(
    'percentile "%s" is the %s',
    (percentile, text) => expect(ordinal(percentile)).toBe(text),
  );
});

test.each<[string, object | undefined, string | undefined]>([
  ['a feed of its kind', { activityType: 'feeding', feeding: { feedType: 'nursing' } }, colors.bluishCyan],
  ['any other feed', { activityType: 'feeding' }, colors.parisGreen],
  ['another activity', { activityType: 'other', otherActivityType: 'tummy-time' }, colors.cloverGreen],
  ['one that parents made up', { activityType: 'other', otherActivityType: 'judo' }, undefined],
  ['what is no activity', { activityType: 'appointment' }, undefined],
  ['nothing', undefined, undefined],
])('the colour of %s', (_, record, color) => {
  expect(getBackgroundColor(record as Activity)).toBe(color);
});
