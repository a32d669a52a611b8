import '@/shell/activities';
import '@/shell/texts';
import dayjs from 'dayjs';
import { chipsOf, selectionOf } from './selection';
import { comparisonsOf } from './subjects';
import { boundsBefore } from './useAnalytics';

const type = (slug: string, order: number, category = slug, active = true) =>
  ({ id: slug, slug, title: slug, category, active, order }) as Parameters<typeof chipsOf>[0] extends
    | (infer Type)[]
    | undefined
    ? Type
    : never;

test('offers what the family tracks, each kind of feed by itself and all other activities as one', () => {
  const tracked = [
    type('feeding', 0),
    type('medicine', 1),
    type('other', 2),
    type('sleep', 3),
    type('diaper-change', 4, 'diaper-change', false),
  ];
  expect(chipsOf(tracked)).toEqual(['sleep', 'bottle', 'nursing', 'solids']);
  expect(chipsOf([...tracked, type('bath-time', 5, 'other')])).toEqual([
    'other',
    'sleep',
    'bottle',
    'nursing',
    'solids',
  ]);
});

test('asks for what is chosen by the words that records carry', () => {
  expect(selectionOf(['diaper-change', 'bottle', 'other'])).toEqual({
    activityTypes: ['diaper', 'other'],
    feedingTypes: ['bottle'],
  });
});

const local = (date?: string) => dayjs(date).format('YYYY-MM-DD HH:mm');

test.each([
  ['a week that runs, with as much of the last one', 'week', '2026-12-23', '2026-12-13 00:00', '2026-12-16 15:30'],
  ['a week that is over, with the whole one before', 'week', '2026-12-16', '2026-12-06 00:00', '2026-12-12 23:59'],
  ['today, with yesterday by this time', 'day', '2026-12-23', '2026-12-22 00:00', '2026-12-22 15:30'],
  ['a month, with a shorter one', 'month', '2026-07-10', '2026-06-01 00:00', '2026-06-30 23:59'],
] as const)('compares %s', (_, mode, day, first, last) => {
  const { startDate, endDate } = boundsBefore({ mode, day }, new Date(2026, 11, 23, 15, 30));
  expect([local(startDate), local(endDate)]).toEqual([first, last]);
});

test('says what each activity came to, also when it was logged in one of the periods alone', () => {
  const sleep = (day: number, night: number) => ({
    activity_type: 'sleep',
    day: { total_duration: day },
    night: { total_duration: night },
    count: 2,
  });
  const bottle = { activity_type: 'feeding', feeding_type: 'bottle', bottle_amount: 300, bottle_count: 2, count: 2 };
  const diaper = (diaper_type: string, count: number) => ({ activity_type: 'diaper', diaper_type, count });
  const bath = { activity_type: 'other', other_type: 'bath-time', count: 2 };
  const now = [diaper('wet', 4), diaper('dirty', 2), sleep(3600, 7200), bath, { ...bath, other_type: 'judo' }];
  const read = comparisonsOf(now, [sleep(0, 5400), bottle], {}).map(({ type, subType, now, before }) => [
    subType ?? type,
    now.text,
    before?.text,
  ]);
  expect(read).toEqual([
    ['sleep', '3 h', '1 h 30 m'],
    ['bottle', '0 ml', '300 ml'],
    ['diaper', '6 times', '0 times'],
    ['bath-time', '2 times', '0 times'],
    ['judo', '2 times', '0 times'],
  ]);
});
