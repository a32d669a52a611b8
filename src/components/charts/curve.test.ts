import { apart, pathThrough } from './curve';

test('a soft curve passes through every point and shows no fever that nobody measured', () => {
  const points = [37, 39.4, 39.3, 36.9, 36.9, 38].map((y, at) => ({ x: at * 3, y }));
  const path = pathThrough(points, true);
  const numbers = path.match(/[\d.]+/g)!.map(Number);
  const ends = [numbers.slice(0, 2), ...points.slice(1).map((_, at) => numbers.slice(6 + at * 6, 8 + at * 6))];
  expect(ends).toEqual(points.map(({ x, y }) => [x, y]));
  const heights = numbers.filter((_, at) => at % 2 === 1);
  expect([Math.min(...heights), Math.max(...heights)]).toEqual([36.9, 39.4]);
});

test.each([
  [[], ''],
  [[{ x: 1, y: 2 }], 'M1 2'],
  [
    [
      { x: 1, y: 2 },
      { x: 1, y: 3 },
    ],
    'M1 2C1 2 1 3 1 3',
  ],
])('few points %#', (points, path) => {
  expect(pathThrough(points, true)).toBe(path);
});

test('names that would cover each other move apart, the others stay', () => {
  const moved = apart([100, 40, 98, 102], 12);
  expect(moved.map(Math.round)).toEqual([100, 40, 88, 112]);
});
