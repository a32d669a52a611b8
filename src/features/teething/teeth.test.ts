import type { Activity } from '@contract/activities';
import {
  eruptedTeeths,
  isDue,
  listTeeths,
  lowerTeethData,
  type Place,
  recordedBy,
  teethKeyOf,
  unusual,
  upperTeethData,
} from './teeth';

const DOB = '2025-03-10T14:30:00.000Z';
const upperMolar: Place = { tooth: 'first_molar', position: 'upper', direction: 'left' };
const lowerIncisor: Place = { tooth: 'central_incisor', position: 'lower', direction: 'right' };
const logged = (id: string, teething: Place, day: string) =>
  ({ id, teething, startDate: `${day}T06:00:00.000Z` }) as unknown as Activity;

test('a mouth has 20 milk teeth, each with an age at which it comes', () => {
  expect(new Set(listTeeths.map(teethKeyOf)).size).toBe(20);
  const ages = [...upperTeethData, ...lowerTeethData].map(({ erupt, shed }) => [...erupt, ...shed].join(' '));
  expect(ages).toEqual([
    '8 12 6 7',
    '9 13 7 8',
    '16 22 10 12',
    '13 19 9 11',
    '25 33 10 12',
    '23 31 10 12',
    '14 18 9 11',
    '17 23 9 12',
    '10 16 7 8',
    '6 10 6 7',
  ]);
});

test.each([
  [6, 2],
  [9, 6],
  [12, 8],
  [36, 20],
])('at %d months, %d teeth may have come', (months, count) => {
  expect(listTeeths.filter((place) => isDue(place, months))).toHaveLength(count);
});

test.each<[Place, string, ReturnType<typeof unusual>]>([
  [lowerIncisor, '2025-09-09', 'early'],
  [lowerIncisor, '2025-09-10', undefined], // 6 months
  [lowerIncisor, '2026-02-09', undefined], // 10
  [lowerIncisor, '2026-02-10', 'late'],
  [upperMolar, '2026-03-20', 'early'], // 12
  [upperMolar, '2026-10-20', undefined], // 19
  [upperMolar, '2026-11-20', 'late'],
])('%j on %s: %s', (place, day, expected) => expect(unusual(place, DOB, `${day}T08:00:00.000Z`)).toBe(expected));

test('a month of age shows what was there by its end, and the newest record of each tooth', () => {
  const [second, first] = [logged('2', upperMolar, '2026-04-10'), logged('1', lowerIncisor, '2025-10-10')];
  const again = logged('3', lowerIncisor, '2026-05-01');
  const records = [again, second, first];
  expect(recordedBy(records, DOB, 6)).toEqual([]);
  expect(recordedBy(records, DOB, 7)).toEqual([first]);
  expect(recordedBy(records, DOB, 13)).toEqual([second, first]);
  expect(eruptedTeeths(records).get(teethKeyOf(lowerIncisor))).toBe(again);
});
