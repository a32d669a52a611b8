import type { User } from '@contract/account';
import { choiceOf, getDefaultUnitRecords } from './units';
import { genderOf, personValues } from './usePersonForm';

const units = (records: { unit: string }[]) => records.map(({ unit }) => unit);

test.each([
  ['nothing chosen yet', [], ['cm', 'kg', 'ml', 'f', '12hr']],
  [
    'the other ones',
    getDefaultUnitRecords({ measures: 'inch/lbs/oz', temperature: 'c', timeFormat: '24hr' }),
    ['inch', 'lbs', 'oz', 'c', '24hr'],
  ],
])('units are saved as they were read: %s', (_, stored, expected) => {
  const records = getDefaultUnitRecords(choiceOf(stored));
  expect(units(records)).toEqual(expected);
  expect(records.map(({ type }) => type)).toEqual(['length', 'weight', 'volume', 'temperature', 'hour_format']);
});

test.each<[Partial<User>, string, string]>([
  [{ firstName: 'Ana', lastName: 'Roy', phoneNumber: '+91-9876543210' }, 'Ana Roy', '+91-9876543210'],
  [{ firstName: 'Ana' }, 'Ana', ''],
  [{ lastName: 'Roy' }, 'Roy', ''],
])('a form starts with what is known of %p', (user, firstName, phone) => {
  expect(personValues(user)).toMatchObject({ firstName, phone, relation: '', gender: '' });
});

test('only mothers and fathers say by that what they are', () => {
  expect((['mother', 'father', 'guardian', 'caregiver'] as const).map(genderOf)).toEqual(['female', 'male', '', '']);
});
