import type { User } from '@contract/account';
import { genderOf, personValues } from './usePersonForm';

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
