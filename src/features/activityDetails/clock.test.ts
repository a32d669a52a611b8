import { runInThisContext } from 'node:vm';
import { rangeOf, stepped } from '@/components/dates/period';
import { arcsOf, blocksOf, dialOf } from './clock';

/** Tests get a copy of the environment; the clock follows the real one. */
const environment = runInThisContext('process.env');
const home = environment.TZ;
const setZone = (zone?: string) => {
  if (zone) environment.TZ = zone;
  else delete environment.TZ;
};
afterEach(() => setZone(home));

/** Times are those on the wall of the zone, or instants where the wall says them twice. */
const record = (start: string, end = start) => ({
  startDate: new Date(start).toISOString(),
  endDate: new Date(end).toISOString(),
});
const clock = (slot: number) => `${Math.floor(slot / 10)}:${String((slot % 10) * 6).padStart(2, '0')}`;
const time = (minute: number) => `${Math.floor(minute / 60)}:${String(minute % 60).padStart(2, '0')}`;

function dial(records: ReturnType<typeof record>[], day: string) {
  const arcs = arcsOf(dialOf(records, day, () => 'blue'));
  const texts = (ofOther: boolean) =>
    arcs.filter(({ isOfOtherDay }) => isOfOtherDay === ofOther).map(({ from, to }) => `${clock(from)}-${clock(to)}`);
  return { own: texts(false), other: texts(true) };
}
const column = (records: ReturnType<typeof record>[], day: string) =>
  blocksOf(records, day).map(({ from, to }) => `${time(from)}-${time(to)}`);

test.each<[string, string, string, string[]]>([
  ['between two boundaries', '10:01', '10:29', ['10:00-10:30']],
  ['from boundary to boundary', '10:00', '10:30', ['9:54-10:36']],
  ['with a rest that fills no step', '10:05', '10:13', ['10:00-10:12']],
  ['a moment', '14:03', '14:03', ['14:00-14:06']],
  ['a moment on a boundary', '14:06', '14:06', ['14:00-14:12']],
  ['midnight', '00:00', '00:00', ['0:00-0:06']],
  ['the last minute', '23:59', '23:59', ['23:54-24:00']],
  ['an end before the start', '10:00', '09:00', []],
])('the dial shows a record %s', (_, start, end, slots) => {
  expect(dial([record(`2026-06-10T${start}`, `2026-06-10T${end}`)], '2026-06-10').own).toEqual(slots);
});

describe.each<{ name: string; zone: string; start: string; end: string; days: Record<string, [string[], string[]]> }>([
  {
    name: 'a night belongs to both of its days',
    zone: 'Asia/Kolkata',
    start: '2026-06-09T22:03',
    end: '2026-06-10T05:57',
    days: {
      '2026-06-08': [[], []],
      '2026-06-09': [['22:00-24:00'], ['22:03-24:00']],
      '2026-06-10': [['0:00-6:00'], ['0:00-5:57']],
      '2026-06-11': [[], []],
    },
  },
  {
    name: 'the hour that is left out in spring stays empty on the dial',
    zone: 'Europe/Berlin',
    start: '2026-03-29T01:32',
    end: '2026-03-29T03:31',
    days: { '2026-03-29': [['1:30-2:00', '3:00-3:30'], ['1:32-3:31']] },
  },
  {
    name: 'the hour that comes twice in autumn shows once',
    zone: 'Europe/Berlin',
    start: '2026-10-25T00:47:00Z', // 02:47 for the first time
    end: '2026-10-25T01:16:00Z', // 02:16 for the second
    days: { '2026-10-25': [['2:00-2:12', '2:42-3:00'], ['2:47-3:16']] },
  },
  {
    name: 'a day may begin at one',
    zone: 'Africa/Cairo',
    start: '2026-04-23T23:02',
    end: '2026-04-24T01:27',
    days: {
      '2026-04-23': [['23:00-24:00'], ['23:02-24:00']],
      '2026-04-24': [['1:00-1:30'], ['0:00-1:27']],
    },
  },
  {
    name: 'what ends at midnight does not touch the next day',
    zone: 'America/New_York',
    start: '2026-06-09T21:01',
    end: '2026-06-10T00:00',
    days: { '2026-06-09': [['21:00-24:00'], ['21:01-24:00']], '2026-06-10': [[], []] },
  },
])('$zone: $name', ({ zone, start, end, days }) => {
  test.each(Object.entries(days))('%s', (day, [slots, blocks]) => {
    setZone(zone);
    const records = [record(start, end)];
    expect(column(records, day)).toEqual(blocks);
    if (blocks.length) expect(dial(records, day).own).toEqual(slots);
  });
});

test('the evening of yesterday shows on the dial where nothing of today does', () => {
  const nights = [record('2026-06-10T23:02', '2026-06-11T06:00'), record('2026-06-09T22:03', '2026-06-10T05:57')];
  expect(dial(nights, '2026-06-10')).toEqual({ own: ['0:00-6:00', '23:00-24:00'], other: ['22:00-23:00'] });
});

test('weeks run from Sunday to Saturday and months from first to last, also where the clock changes', () => {
  setZone('Europe/Berlin');
  const period = { mode: 'week', day: '2026-03-27' } as const;
  expect(rangeOf(period)).toEqual(['2026-03-22', '2026-03-28']);
  expect(rangeOf(stepped(period, 1))).toEqual(['2026-03-29', '2026-04-04']);
  expect(stepped({ mode: 'day', day: '2026-03-30' }, -1).day).toBe('2026-03-29');
  expect(rangeOf(stepped({ mode: 'month', day: '2027-03-31' }, -1))).toEqual(['2027-02-01', '2027-02-28']);
});
