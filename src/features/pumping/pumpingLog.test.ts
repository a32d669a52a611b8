import type { Activity } from '@contract/activities';
import { pumpingLog, wholeAmount, withAmount } from './pumpingLog';

const times = { startDate: '2026-03-10T10:10:00.000Z', endDate: '2026-03-10T10:30:00.000Z' };
const ml = (value: number) => ({ value, unit: 'ml' as const });
const oz = (value: number) => ({ value, unit: 'oz' as const });
const values = { ...times, left: 600, right: 600, leftAmount: ml(60), rightAmount: ml(50), bottleLabel: '' };

test.each([
  ['all there is to say', {}, false],
  ['one side alone', { right: 0, rightAmount: undefined }, false],
  ['no time', { left: 0, right: 0 }, true],
  ['nothing from a side that was pumped', { leftAmount: undefined }, true],
  ['33 oz', { leftAmount: oz(20), rightAmount: oz(13) }, false],
  ['more than 33 oz', { leftAmount: oz(20), rightAmount: oz(13.01) }, true],
  ['975.9 ml', { leftAmount: ml(900), rightAmount: ml(75.9) }, false],
  ['976 ml', { leftAmount: ml(900), rightAmount: ml(76) }, true],
  ['twelve hours linked', { startDate: '2026-03-09T22:30:00.000Z', left: 43_200, right: 43_200 }, false],
  ['a minute more', { startDate: '2026-03-09T22:29:00.000Z', left: 43_260, right: 43_260 }, true],
])('%s', (_, changed, isRefused) => {
  expect(!!pumpingLog.refuse!({ ...values, ...changed })).toBe(isRefused);
});

test('linked sides are stored with their own time each', () => {
  const { pumping, ...record } = pumpingLog.toRecord({
    ...values,
    left: 1200,
    right: 1200,
    stash: 'fridge',
  }) as Activity;
  expect(record).toMatchObject(times);
  expect(pumping).toEqual({
    leftBreastDuration: 1200,
    rightBreastDuration: 1200,
    duration: 2400,
    leftBreastAmount: 60,
    rightBreastAmount: 50,
    amount: 110,
    amountUnit: 'ml',
    bottleLabel: '',
    stash: 'fridge',
  });
});

test('an amount stays as it was entered, until the other side is told in another unit', () => {
  const stored = { ...times, pumping: { leftBreastAmount: 4, rightBreastAmount: 3.5, amountUnit: 'oz' } } as Activity;
  const { leftAmount, rightAmount } = pumpingLog.start('', stored);
  expect(wholeAmount({ leftAmount, rightAmount })).toEqual(oz(7.5));
  expect(withAmount({ leftAmount, rightAmount }, 'leftAmount', ml(120))).toEqual({
    leftAmount: ml(120),
    rightAmount: ml(103.51),
  });
});
