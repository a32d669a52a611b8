import '@/shell/texts';
import type { Baby } from '@contract/babies';
import { measuredWhen } from './measures';

test('the weight at birth is never dated like the head that was measured yesterday', () => {
  const dob = '2026-02-10T08:00:00.000Z';
  const startDate = '2026-10-25T08:00:00.000Z';
  const measuredOn = { weight: dob, head: startDate };
  const baby = { dob, bornAt: '2026-02-10T09:00', growthDetails: { weight: 3.4, startDate, measuredOn } } as Baby;
  expect(measuredWhen(baby, 'weight')).toBe('on 10 Feb 2026');
});
