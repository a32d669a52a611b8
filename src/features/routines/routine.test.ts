import type { Activity, TrackedActivity } from '@contract/activities';
import type { RoutineItem } from '@contract/routines';
import { offerOf } from './kinds';
import { aroundNow, gapAfter, nextOf, type Planned, partsOf, plannedOn } from './routine';

const DAY = '2026-03-10';
const at = (time: string) => new Date(`${DAY}T${time}`);
const item = (time: string) => ({ id: time, title: time, time }) as RoutineItem;
const answer = (routineId: string, id = 'a') => ({ id, routineId }) as Activity;
const day = (times: string, answered = '') =>
  plannedOn(DAY, {
    routines: times.split(' ').map(item),
    activities: answered.split(' ').map((time) => answer(time)),
  });
const read = (planned: Planned[]) => planned.map(({ item }) => item.time).join(' ');

test('a log ticks off what it was opened for; of two the later one counts', () => {
  const activities = [answer('07:30', 'first'), answer('07:30', 'second'), answer('deleted')];
  const planned = plannedOn(DAY, { routines: [item('07:30'), item('10:00')], activities });
  expect(planned.map((one) => one.answer?.id)).toEqual(['second', undefined]);
});

test('next is what lies ahead and is not done yet', () => {
  const planned = day('07:30 10:00 12:30 15:00', '12:30');
  expect(nextOf(planned, at('10:30'))?.item.time).toBe('15:00');
  expect(nextOf(planned, at('16:00'))).toBeUndefined();
});

test('a day has its parts, and none that is empty', () => {
  const parts = partsOf(day('00:30 05:00 11:59 12:00 23:30'));
  expect(parts.map(({ title, planned }) => [title.split('.')[1], read(planned)])).toEqual([
    ['night', '00:30'],
    ['morning', '05:00 11:59'],
    ['afternoon', '12:00'],
    ['evening', '23:30'],
  ]);
});

const ALL = '07:00 08:00 09:00 10:00 11:00 12:00 13:00';
test.each([
  ['06:00', '07:00 08:00 09:00'],
  ['07:30', '07:00 08:00 09:00'],
  ['08:30', '07:00 08:00 09:00 10:00'],
  ['09:30', '07:00 08:00 09:00 10:00 11:00'],
  ['11:30', '09:00 10:00 11:00 12:00 13:00'],
  ['14:00', '11:00 12:00 13:00'],
])('at %s the home screen shows %s', (time, shown) => expect(read(aroundNow(day(ALL), at(time)))).toBe(shown));

test('four free hours have room for something', () => {
  const [first, second, third] = day('08:00 12:00 15:59');
  expect([gapAfter(first!, second), gapAfter(second!, third), gapAfter(third!)]).toEqual([4 * 3600, 0, 0]);
});

test('what a baby tracks can be planned, a diaper by whatever name', () => {
  const types = (slugs: string) =>
    slugs.split(' ').map((slug, order) => ({ slug, order, active: slug !== 'sleep' }) as TrackedActivity);
  const offer = offerOf(types('sleep diaper-change vaccination feeding bath-time drink-water other'));
  expect(offer.types).toEqual(['feeding', 'diaper', 'other']);
  expect([offer.kindsOf('other'), offer.kindsOf('diaper')]).toEqual([['bath-time'], []]);
  expect(offerOf(types('feeding other')).types).toEqual(['feeding']);
});
