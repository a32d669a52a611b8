import { stepped } from './AmountStepper';

test.each([
  [{ value: 118.29, unit: 'ml' }, 1, 120],
  [{ value: 118.29, unit: 'ml' }, -1, 110],
  [{ value: 120, unit: 'ml' }, 1, 130],
  [{ value: 4.06, unit: 'oz' }, -1, 4],
  [{ value: 0.75, unit: 'cup' }, 1, 1],
  [{ value: 0, unit: 'serving' }, -1, 0],
] as const)('%# a press goes to the next whole step, and never below nothing', (amount, by, expected) => {
  expect(stepped(amount, by)).toEqual({ ...amount, value: expected });
});
