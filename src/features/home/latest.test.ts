import '@/shell/activities';
import '@/shell/texts';
import type { Activity, TrackedActivity } from '@contract/activities';
import { timeAgoFromNow } from '@/foundation/dates';
import { linesOf, shortcutsOf } from './latest';

const now = new Date('2026-03-10T12:00:00Z');
const before = (minutes: number) => new Date(now.getTime() - minutes * 60_000).toISOString();
const HOUR = 60;
const DAY = 24 * HOUR;

const bottle = (amount: number, amountUnit: string) => ({
  activityType: 'feeding',
  feeding: { feedType: 'bottle', bottle: { type: 'formula', amount, amountUnit } },
});
const solids = (count: number, amount = 1) => ({
  activityType: 'feeding',
  feeding: { feedType: 'solids', solids: { foodItems: Array(count).fill({ amount }) } },
});
const nursed = { activityType: 'feeding', feeding: { feedType: 'nursing', nursing: { duration: 600 } } };
const slept = { activityType: 'sleep', sleep: { duration: 5400 } };
const wet = { activityType: 'diaper', diaper: { type: 'wet' } };
const growth = { height: 0, weight: 6.4, weightUnit: 'kg', headCircumference: 41, headCircumferenceUnit: 'cm' };
const fever = { activityType: 'temperature', temperature: { temperature: 100.4, unit: 'f', mode: 'ear' } };

test.each<[about: string, record: object, minutesAgo: number, values: string[]]>([
  ['a feed at the breast', nursed, 2 * HOUR + 10, ['2 h 10 m ago', '10 m']],
  ['a feed of yesterday', nursed, 25 * HOUR, ['', '']],
  ['one food', solids(1), 0, ['Just now', '1 food']],
  ['three foods', solids(3), HOUR, ['1 h ago', '3 foods']],
  ['a food of which nothing was eaten', solids(1, 0), HOUR, ['1 h ago', '0 foods']],
  ['a bottle that was refused', bottle(0, 'ml'), HOUR, ['1 h ago', '0 ml']],
  ['a sleep a week ago', slept, 7 * DAY, ['7 days ago', '1 h 30 m']],
  ['a diaper a week ago', wet, 7 * DAY, ['', '']],
  ['what was not measured leaves its place', { activityType: 'growth', growth }, DAY, ['6.4 kg, 41 cm', '1 day ago']],
  ['a temperature', fever, DAY, ['100.4 °F', '1 day ago']],
  ['a long other activity', { activityType: 'other' }, 90, ['1 h 30 m', '1 h 30 m ago']],
])('%s', (_, fields, minutesAgo, values) => {
  const startDate = before(minutesAgo);
  const endDate = fields === slept || fields === wet ? startDate : undefined;
  const record = { ...fields, startDate, endDate } as Activity;
  const lines = linesOf(record.activityType, [record], {}, now);
  expect(lines.map(([, value]) => value)).toEqual(values);
});

test.each([
  [4, 'oz', '4 oz'],
  [120, 'ml', '4.06 oz'],
])('a user of ounces reads %d %s as %s', (amount, unit, expected) => {
  const record = { ...bottle(amount, unit), startDate: before(5) } as Activity;
  expect(linesOf('feeding', [record], { units: [{ type: 'volume', unit: 'oz' }] }, now)[1]![1]).toBe(expected);
});

test('a tracked diaper change finds the record of a diaper', () => {
  const record = { ...wet, startDate: before(5), endDate: before(5) } as Activity;
  expect(linesOf('diaper-change', [record], {}, now)[0]).toEqual(['babySchedule.lastChanged', '5 m ago']);
});

test.each([
  ['completed', 'babySchedule.lastTaken'],
  ['not_complete', 'common.skipped'],
])('a dose that is %s is called so', (status, label) => {
  const medicine = { btMedicine: { medicine: { name: 'Iron' } } };
  const record = { activityType: 'medicine', status, startDate: before(5), medicine } as Activity;
  expect(linesOf('medicine', [record], {}, now)[0]![0]).toBe(label);
});

test('a clock that runs ahead makes no future', () => {
  expect(timeAgoFromNow(before(-3), now)).toBe('Just now');
});

const type = (slug: string, category = 'care') => ({ slug, category }) as TrackedActivity;
const [a, b, c, d, e] = ['feeding', 'sleep', 'diaper-change', 'pumping', 'growth'].map((slug) => type(slug));
const group = type('other', 'other');
const swimming = type('swimming', 'other');

test('the strip begins with what the first boxes leave out', () => {
  const all = [a!, b!, c!, d!, e!, group, swimming];
  expect(shortcutsOf(all)).toEqual([e, swimming, a, b, c, d]);
});
