import '@/shell/texts';
import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import type { Place } from './teeth';
import { teethingLog } from './teethingLog';

const baby = { dob: new Date(2025, 2, 10, 14, 30).toISOString() } as Baby;
const molar: Place = { tooth: 'first_molar', position: 'upper', direction: 'left' };
const { start, refuse, doubt, toRecord } = teethingLog(baby, molar);
const on = (...day: [number, number, number]) => start(new Date(...day, 12).toISOString());

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 6, 1, 9, 5) }));
afterEach(() => jest.useRealTimers());

test('a tooth is saved for its day at the present time, never before the birth', () => {
  const savedFor = (...day: [number, number, number]) => new Date(toRecord(on(...day)).startDate);
  expect(savedFor(2026, 5, 20)).toEqual(new Date(2026, 5, 20, 9, 5));
  expect(savedFor(2025, 2, 10)).toEqual(new Date(baby.dob));
});

test('a form without a tooth asks for one, and an unusual age for a second look', () => {
  expect(refuse!({ ...on(2026, 5, 20), place: undefined })).toMatch(/^Which tooth/);
  expect([refuse!(on(2026, 5, 20)), doubt!(on(2026, 5, 20), baby)]).toEqual([false, undefined]);
  expect(doubt!(on(2026, 2, 20), baby)).toEqual([
    'First molar, upper left, at 1 yr: is that right?',
    'That is early. This tooth usually comes at 13 to 19 months.',
  ]);
});

test('a fever with the tooth of a baby under three months needs a doctor, not a party', () => {
  const saved = (symptom: string) =>
    ({
      startDate: new Date(2025, 4, 1).toISOString(),
      teething: { ...molar, symptoms: [symptom] },
    }) as unknown as Activity;
  const { alarm } = teethingLog(baby);
  expect(alarm!(saved('mild-fever'), baby)).toMatchObject({ props: { warning: 'fever' } });
  expect(alarm!(saved('increased-drooling'), baby)).toBeUndefined();
});
