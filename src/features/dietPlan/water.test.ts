import { drink, noWater, type Water } from './water';

const filled = ({ glasses }: Water) => glasses.filter(Boolean).length;

test('the glass that comes next follows the one that was pressed', () => {
  const one = drink(noWater, 0);
  expect(one).toEqual({ glasses: [true, false, false, false, false], next: 1 });
  expect(drink(drink(one, 3), 1).next).toBe(2);
  expect(drink(one, 0)).toEqual(one);
});

test('another glass appears behind the last one, up to fifteen', () => {
  let water = noWater;
  for (let times = 0; times < 10; times++) water = drink(water, water.glasses.length - 1);
  expect([water.glasses.length, filled(water), water.next]).toEqual([15, 10, 14]);
  water = drink(water, 14);
  expect([water.glasses.length, filled(water), water.next]).toEqual([15, 11, undefined]);
});
