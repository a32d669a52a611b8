import { elapsedTime, halved, withSide } from './sideTimes';

const at = (time: string) => `2026-03-10T${time}.000Z`;
const END = at('10:30:00');

test('a start or an end that is chosen gives each side half of the time', () => {
  expect(halved(at('09:44:59'), END)).toMatchObject({ left: 1350, right: 1351 });
});

test('one side after the other: the start moves with the time of each', () => {
  const left = withSide({ startDate: END, endDate: END, left: 0, right: 0 }, { left: 600 });
  expect(left).toEqual({ startDate: at('10:20:00'), endDate: END, left: 600, right: 0 });
  const both = withSide(left, { right: 300 });
  expect(both.startDate).toBe(at('10:15:00'));
  expect(elapsedTime(both)).toBe(900);
});

test('sides that ran at once took no longer than the longer one', () => {
  const linked = { startDate: at('10:10:00'), endDate: END, left: 1200, right: 1200 };
  expect(elapsedTime(linked)).toBe(1200);
  expect(withSide(linked, { left: 900 })).toEqual({ ...linked, left: 900 });
});
