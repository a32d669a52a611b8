import { changesOf, timedUntil } from './log';

const at = (time: string) => `2026-03-10T${time}:00.000Z`;
beforeEach(() => jest.useFakeTimers({ now: new Date(at('23:00')) }));
afterEach(() => jest.useRealTimers());

type Change = [field: 'start' | 'end' | 'length', value: string | number];

test.each<[string, opened: string, isPlanned: boolean, Change[], start: string, end: string]>([
  [
    'she woke at three, after 45 minutes',
    '23:00',
    false,
    [
      ['end', '15:00'],
      ['length', 45],
    ],
    '14:15',
    '15:00',
  ],
  [
    'she woke at three, no, half past',
    '23:00',
    false,
    [
      ['end', '15:00'],
      ['end', '15:30'],
      ['length', 45],
    ],
    '14:45',
    '15:30',
  ],
  ['she has slept since ten', '23:00', false, [['start', '22:00']], '22:00', '23:00'],
  [
    'from two to three',
    '23:00',
    false,
    [
      ['start', '14:00'],
      ['end', '15:00'],
    ],
    '14:00',
    '15:00',
  ],
  [
    'a start after the end leaves no length',
    '23:00',
    false,
    [
      ['end', '15:00'],
      ['start', '16:00'],
    ],
    '16:00',
    '16:00',
  ],
  ['the bath of 18:20 took 20 minutes', '18:20', true, [['length', 20]], '18:20', '18:40'],
  [
    'the bath of 18:20 began late',
    '18:20',
    true,
    [
      ['start', '18:30'],
      ['length', 20],
    ],
    '18:30',
    '18:50',
  ],
  ['the bath of 18:20 was over at seven', '18:20', true, [['end', '19:00']], '18:20', '19:00'],
  ['the bath of 22:50 is over, after 20 minutes', '22:50', true, [['length', 20]], '22:40', '23:00'],
])('%s', (_, opened, isPlanned, entered, start, end) => {
  let span = { startDate: at(opened), endDate: at(opened), duration: 0 };
  for (const [field, value] of entered) {
    const changes = changesOf(span, { isPlanned });
    span = field === 'length' ? changes.length(Number(value) * 60) : changes[field](at(String(value)));
  }
  const duration = (Date.parse(at(end)) - Date.parse(at(start))) / 1000;
  expect(span).toEqual({ startDate: at(start), endDate: at(end), duration });
});

test.each<[string, minutes: number[], start: string, end: string]>([
  ['a timer that was forgotten ran on after the feed', [10, 15], '15:00', '15:15'],
  ['a timer that was started late missed the beginning', [330], '14:30', '20:00'],
])('%s', (_, lengths, start, end) => {
  let span = { startDate: at('15:00'), endDate: at('20:00'), duration: 300 * 60 };
  const timed = { isPlanned: false, countedUntil: at('20:00') };
  for (const minutes of lengths) span = changesOf(span, timed).length(minutes * 60);
  expect(span).toMatchObject({ startDate: at(start), endDate: at(end) });
});

test.each([
  ['10:20:10', 6270, '08:35:00', '10:20:00', 105], // not from 8:35 to 10:20, and 1 h 44 m
  ['10:20:10', 20, '10:19:50', '10:20:00', 1],
  ['10:20:50', 20, '10:20:30', '10:20:50', 1 / 3],
])('until %s, %d s were timed', (end, seconds, from, to, minutes) => {
  const second = (time: string) => `2026-03-10T${time}.000Z`;
  const { startDate, endDate, duration } = timedUntil(second(end), seconds);
  expect([startDate.slice(0, 17), endDate, duration / 60]).toEqual([second(from).slice(0, 17), second(to), minutes]);
});
