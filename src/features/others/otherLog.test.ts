import type { TrackedActivity } from '@contract/activities';
import { otherLog } from './otherLog';

const START = '2026-03-10T08:00:00.000Z';
const END = '2026-03-10T08:15:00.000Z';
const type = (tracked: Partial<TrackedActivity>) =>
  ({ slug: 'yoga', title: 'Yoga', icon: 'play-time', ...tracked }) as TrackedActivity;

/** All that a form may hold, also from another activity before. */
const entered = {
  startDate: START,
  endDate: END,
  duration: 900,
  amount: { value: 4, unit: 'oz' as const },
  reaction: 'loved-it',
};

test.each([
  [
    'lasts',
    { trackDuration: true, trackReaction: true },
    { endDate: END, other: { duration: 900, amount: 0, amountUnit: '' }, details: { reaction: 'loved-it' } },
  ],
  [
    'is drunk in a moment',
    { trackAmount: true },
    { endDate: START, other: { duration: 0, amount: 4, amountUnit: 'oz' }, details: { reaction: undefined } },
  ],
  [
    'has both',
    { trackDuration: true, trackAmount: true },
    { endDate: END, other: { duration: 900, amount: 4, amountUnit: 'oz' } },
  ],
  ['has neither', {}, { endDate: END, other: { duration: 900, amount: 0, amountUnit: '' } }],
])('a record holds what is tracked of an activity that %s', (_, tracked, expected) => {
  expect(otherLog(type(tracked)).toRecord(entered)).toMatchObject({
    activityType: 'other',
    otherActivityType: 'yoga',
    startDate: START,
    ...expected,
  });
});

test.each([
  ['no time', { trackDuration: true }, { duration: 0 }, true],
  ['twelve hours', { trackDuration: true }, { duration: 43_200 }, false],
  ['seconds that nobody sees', { trackDuration: true }, { duration: 43_259 }, false],
  ['a minute more', { trackDuration: true }, { duration: 43_260 }, true],
  ['time without an amount', { trackDuration: true, trackAmount: true }, { amount: undefined }, false],
  ['no amount', { trackAmount: true }, { amount: undefined }, true],
  ['nothing to track', {}, { duration: 0, amount: undefined }, false],
])('%s', (_, tracked, changed, isRefused) => {
  expect(!!otherLog(type(tracked)).refuse!({ ...entered, ...changed })).toBe(isRefused);
});
