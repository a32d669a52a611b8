import { REPEAT_FREQUENCY } from '@contract/codes';
import { noRepeat, type RepeatChoice } from '@/components/dates/repeatChoice';
import { chosenAfter, onDayOf, repeatConfigOf, repeatOf } from './repeat';

const [monday, tuesday] = ['2026-03-16T12:00:00.000Z', '2026-03-17T12:00:00.000Z'];
const weekly = (weekdays: RepeatChoice['weekdays']): RepeatChoice => ({
  ...noRepeat,
  on: true,
  freq: REPEAT_FREQUENCY.WEEKLY,
  weekdays,
});

test.each<[string, RepeatChoice['weekdays'], before: string | undefined, after: RepeatChoice['weekdays']]>([
  ['nothing chosen', [], undefined, ['TU']],
  ['the day before the change', ['MO'], monday, ['TU']],
  ['another day', ['FR'], monday, ['FR']],
  ['several days', ['MO', 'FR'], monday, ['MO', 'FR']],
])('a weekly series goes with its first day: %s', (_, weekdays, before, after) => {
  expect(onDayOf(weekly(weekdays), tuesday, before).weekdays).toEqual(after);
});

test('a new weekly series has the day of the visit ticked, which can be unticked', () => {
  const begun = chosenAfter({ ...noRepeat, on: true }, weekly([]), monday);
  expect(begun.weekdays).toEqual(['MO']);
  expect(chosenAfter(begun, weekly([]), monday).weekdays).toEqual([]);
});

test('the rule names days, whatever the hour', () => {
  const until = '2026-04-13T18:00:00.000Z';
  expect(repeatConfigOf({ ...weekly(['MO']), until }, monday)).toMatchObject({
    dtstart: '2026-03-16T05:00:00.000Z',
    until: '2026-04-13T05:00:00.000Z',
    byweekday: 'MO',
  });
});

test.each(['00:30', '05:00', '23:30'])(
  'a series that is opened and saved ends on the day it did, written at %s',
  (time) => {
    const opened = repeatOf({
      ...{ isRepeatOn: true, freq: REPEAT_FREQUENCY.WEEKLY, byweekday: 'MO' },
      until: `2026-04-13T${time}:00.000Z`,
    });
    expect(repeatConfigOf(opened, monday)).toMatchObject({ until: '2026-04-13T05:00:00.000Z' });
  },
);
