import '@/shell/activities';
import '@/shell/texts';
import type { DefaultUnit } from '@contract/account';
import type { Activity } from '@contract/activities';
import type { ActivityTypeCode } from '@contract/codes';
import { partIn } from '@contract/rules/ofPeriod';
import dayjs from 'dayjs';
import { describe as inWords } from '@/features/activities/describe';
import { comparisonsOf } from '@/features/analytics/subjects';
import { linesOf } from '@/features/home/latest';
import { KINDS } from '../../../server/features/activities/kinds';
import { blocksOf } from './clock';
import { marksOf } from './marks';

// One log goes on over the midnight before a day, one lies in its night, where clocks are changed, one goes on over the
// midnight after it. What every screen says of them has to fit together, in whichever zone this runs.

const days = Array.from({ length: 365 }, (_, at) => dayjs('2026-01-01').add(at, 'day'));
/** Where clocks are never changed, any day. */
const dayOf = (hours: number) =>
  days.find((day) => day.add(1, 'day').startOf('day').diff(day.startOf('day'), 'hour') === hours) ?? days[100]!;

const units: DefaultUnit[] = [
  { type: 'volume', unit: 'ml' },
  { type: 'temperature', unit: 'c' },
];
const milk = { amount: 100, amountUnit: 'ml' };
const sides = { leftBreastAmount: 50, rightBreastAmount: 50, leftBreastDuration: 600, rightBreastDuration: 600 };
const bath = { duration: 1200, amount: 0, amountUnit: '' };

interface Logged {
  type: ActivityTypeCode;
  subType?: string;
  own: object;
  /** It has no length. */
  isMoment?: true;
  /** Of the day, and of the three days around it: in the analytics. */
  sums: [day: string, all: string];
  /** The other figures of the day, the first of them: in the review, and in the analytics once they are opened. */
  figures: string[];
  /** Of each log, whole: in the timeline, and on the home screen while it is the newest. */
  each: string;
}

const LOGGED: Record<string, Logged> = {
  sleep: {
    type: 'sleep',
    own: { duration: 1200 },
    sums: ['40 m', '1 h'],
    figures: ['0 s', '40 m', '20 m'],
    each: '20 m',
  },
  nursing: {
    type: 'feeding',
    subType: 'nursing',
    own: { feedType: 'nursing', nursing: { leftBreastDuration: 600, rightBreastDuration: 600, duration: 1200 } },
    sums: ['40 m', '1 h'],
    figures: ['20 m', '20 m', '20 m', '2'],
    each: '20 m',
  },
  bottle: {
    type: 'feeding',
    subType: 'bottle',
    own: { feedType: 'bottle', bottle: { type: 'formula', ...milk } },
    sums: ['200 ml', '300 ml'],
    figures: ['100 ml', '100 ml', '100 ml', '2'],
    each: '100 ml',
  },
  diaper: {
    type: 'diaper',
    own: { type: 'wet' },
    isMoment: true,
    sums: ['2 times', '3 times'],
    figures: ['2 times', '0 times', '0 times', '0 times'],
    each: 'Wet',
  },
  pumping: {
    type: 'pumping',
    own: { ...sides, ...milk },
    sums: ['200 ml', '300 ml'],
    figures: ['100 ml', '100 ml', '100 ml', '2'],
    each: '100 ml',
  },
  temperature: {
    type: 'temperature',
    own: { temperature: 37, unit: 'c', mode: 'ear' },
    isMoment: true,
    sums: ['37.0 °C', '37.0 °C'],
    figures: ['37.0 °C', '37.0 °C', '37.0 °C', '2'],
    each: '37.0 °C',
  },
  bath: {
    type: 'other',
    subType: 'bath-time',
    own: bath,
    sums: ['2 times', '3 times'],
    figures: ['40 m', '20 m', '20 m', '20 m'],
    each: '20 m',
  },
};

const CASES = [24, 25, 23].flatMap((hours) => Object.keys(LOGGED).map((name) => [name, hours] as const));

test.each(CASES)('%s on a day of %d hours', (name, hours) => {
  const { type, subType = '', own, isMoment, sums, figures, each } = LOGGED[name]!;
  const day = dayOf(hours).startOf('day');
  const next = day.add(1, 'day').startOf('day');
  const starts = [day.subtract(10, 'minute'), day.add(100, 'minute'), next.subtract(10, 'minute')];
  const logs = starts.map((start) => {
    const [startAt, endAt] = [start.toDate(), start.add(isMoment ? 0 : 20, 'minute').toDate()];
    const times = { startDate: startAt.toISOString(), endDate: endAt.toISOString() };
    const data = { [type]: own };
    const record = {
      activityType: type,
      otherActivityType: subType,
      details: {},
      ...times,
      ...data,
    } as unknown as Activity;
    return { record, entry: { type, subType, startAt, endAt, data } };
  });
  const zone = Intl.DateTimeFormat().resolvedOptions().timeZone;
  function compared(first: dayjs.Dayjs, last: dayjs.Dayjs) {
    const range = { startDate: first.toISOString(), endDate: last.subtract(1, 'ms').toISOString() };
    const found = logs.filter(({ entry }) => partIn(range, entry.startAt, entry.endAt)).map(({ entry }) => entry);
    const rows = [KINDS[type].sums(found as never, range, zone)].flat();
    return comparisonsOf(
      rows.map((row) => ({ activity_type: type, ...row })),
      undefined,
      { units },
    )[0]!;
  }
  const [ofDay, ofAll] = [compared(day, next), compared(day.subtract(1, 'day'), next.add(1, 'day'))];
  expect([ofDay.now.text, ofAll.now.text]).toEqual(sums);
  expect(ofDay.trends.map(({ value }) => value).slice(0, figures.length)).toEqual(figures);

  const key = day.format('YYYY-MM-DD');
  const records = logs.map(({ record }) => record);
  // The chart draws what is counted, the grid and the list all that the day has seen.
  expect(marksOf(records, { mode: 'day', day: key }, () => 1)).toHaveLength(2);
  expect(blocksOf(records, key)).toHaveLength(isMoment ? 2 : 3);
  const newest = records[2]!;
  expect(JSON.stringify(inWords(newest, { units }))).toContain(each);
  expect(JSON.stringify(linesOf(type, [newest], { units }, next.add(1, 'hour').toDate()))).toContain(each);
});
