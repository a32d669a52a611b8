import type { Term } from '@contract/content';
import type { Vaccination } from '@contract/schedules';
import { groupByAge, groupByMonth, groupForAge, hasHadAll, stageOf } from './doses';

const ages: Record<string, number> = { '6-weeks': 2, '2-months': 2, '9-months': 9, '5-years': 60, '10-years': 120 };
const dose = (id: string, age?: keyof typeof ages, changes: Partial<Vaccination> = {}) =>
  ({
    id,
    order: 1,
    status: 'pending',
    startDate: '2026-05-11T10:30:00.000Z',
    vaccination: {},
    details: {
      isSystemDefined: !!age,
      ageGroups: age
        ? [{ slug: age, name: age, order: Object.keys(ages).indexOf(age), metaData: { value: ages[age] } } as Term]
        : [],
    },
    ...changes,
  }) as Vaccination;

const range = { vaccination: { onTimeUntil: '2026-08-11T10:30:00.000Z' } } as Partial<Vaccination>;
const unasked = { vaccination: { ...range.vaccination, nothingEntered: true } } as Partial<Vaccination>;
const unclear = { vaccination: { isUnclear: true } } as Partial<Vaccination>;

test.each<[string, Partial<Vaccination>, string, string]>([
  ['the day before', {}, '2026-05-10T23:00:00', 'later'],
  ['its day, from the first minute', {}, '2026-05-11T00:00:00', 'due'],
  ['its day, to the last', {}, '2026-05-11T23:59:00', 'due'],
  ['the day after', {}, '2026-05-12T00:00:00', 'overdue'],
  ['within the range of the programme', range, '2026-08-11T23:00:00', 'due'],
  ['after that range', range, '2026-08-12T00:00:00', 'overdue'],
  ['after that range, before anything is entered', unasked, '2026-08-12T00:00:00', 'due'],
  ['its day, perhaps given in another country', unclear, '2026-05-11T12:00:00', 'waiting'],
  ['the day before, perhaps given in another country', unclear, '2026-05-10T12:00:00', 'later'],
  ['given', { status: 'completed' }, '2026-09-01T00:00:00', 'done'],
  ['skipped', { status: 'not_complete' }, '2026-09-01T00:00:00', 'skipped'],
])('a dose on %s', (_, changes, now, stage) => {
  expect(stageOf(dose('a', '9-months', changes), new Date(now))).toBe(stage);
});

test('nobody has had every vaccine who has skipped one', () => {
  const given = dose('a', '6-weeks', { status: 'completed' });
  const own = dose('own', undefined, { status: 'pending' });
  expect(hasHadAll([given, own])).toBe(true);
  expect(hasHadAll([given, dose('b', '9-months', { status: 'not_complete' })])).toBe(false);
  expect(hasHadAll([own])).toBe(false);
});

test('a vaccine for some children alone stands under its age, though nothing else is due then', () => {
  const { details } = dose('bcg', '2-months');
  const [first, second] = groupByAge([dose('a', '6-weeks')], [details]);
  expect([first?.id, first?.offered, second?.id, second?.offered]).toEqual(['6-weeks', [], '2-months', [details]]);
});

test('each dose stands under its own age, and what the family added by month', () => {
  const all = [
    dose('own-2', undefined, { startDate: '2027-01-05T12:00:00.000Z' }),
    dose('c', '9-months'),
    dose('b', '2-months', { order: 3 }),
    dose('a2', '6-weeks', { order: 2 }),
    dose('own-1', undefined, { startDate: '2026-12-05T12:00:00.000Z' }),
    dose('a1', '6-weeks'),
  ];
  const shown = (groups: { title: string; doses: Vaccination[] }[]) =>
    groups.map(({ title, doses }) => [title, ...doses.map(({ id }) => id)].join(' '));
  expect(shown(groupByAge(all))).toEqual(['6-weeks a1 a2', '2-months b', '9-months c']);
  expect(shown(groupByMonth(all))).toEqual(['December 2026 own-1', 'January 2027 own-2']);
});

const begun = [dose('a', '6-weeks', { status: 'completed' }), dose('b', '9-months')];
const whole = groupByAge([dose('a', '6-weeks'), dose('b', '9-months'), dose('c', '5-years'), dose('d', '10-years')]);
test.each<[string, string, typeof whole, string | undefined]>([
  ['newborn', '2026-05-10', whole, '6-weeks'],
  ['exactly that age', '2025-08-11', whole, '9-months'],
  ['between two ages', '2025-12-11', whole, '9-months'],
  ['of an age at which all is done', '2026-03-11', groupByAge(begun), '9-months'],
  ['older than all of them', '2010-05-11', whole, '5-years'],
  ['older, without a fifth year', '2010-05-11', whole.slice(0, 2), undefined],
  ['younger than all of them, but no newborn', '2025-12-11', whole.slice(1), '5-years'],
])('the schedule opens for a child that is %s', (_, dob, groups, id) => {
  jest.useFakeTimers({ now: new Date('2026-05-11T12:00:00.000Z') });
  expect(groupForAge(groups, { dob })?.id).toBe(id);
  jest.useRealTimers();
});
