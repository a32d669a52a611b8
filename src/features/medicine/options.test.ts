import type { TimeOfDay } from '@contract/codes';
import { editTimeOfDay } from './options';

test('the doses of a medicine come in the order of the day', () => {
  const dose = (timeOfDay: TimeOfDay, time: string) => ({ timeOfDay, time, amount: 1 });
  const rows = editTimeOfDay([
    dose('after_dinner', '20:00'),
    dose('before_breakfast', '07:00'),
    dose('before_lunch', '12:00'),
  ]);
  expect(rows.map(({ time }) => time)).toEqual(['07:00', '12:00', '20:00']);
});
