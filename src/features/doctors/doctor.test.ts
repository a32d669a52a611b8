import { addTexts } from '@/foundation/texts';
import { addressLine, doctorName, expertiseText } from './doctor';
import { texts } from './texts';

beforeAll(() => addTexts(texts));

test.each([
  [{ firstName: 'Asha', lastName: 'Rao' }, 'Dr. Asha Rao'],
  [{ firstName: 'Dr. Asha Rao', lastName: '' }, 'Dr. Asha Rao'],
  [{ firstName: 'dr Rao', lastName: '' }, 'Dr. Rao'],
  [{ firstName: 'Drew', lastName: 'Das' }, 'Dr. Drew Das'],
])('%j is called %s', (doctor, name) => {
  expect(doctorName(doctor)).toBe(name);
});

test.each([
  ['otorhinolaryngologist-ent', 'ENT specialist'],
  ['ENT specialist', 'ENT specialist'],
  ['sleep-coach', 'Sleep coach'],
  ['constructor', 'Constructor'],
])('%s reads %s', (expertise, text) => {
  expect(expertiseText(expertise)).toBe(text);
});

test('an address has the parts that are known', () => {
  expect(addressLine({ line1: '4 Lake View Road', line2: '', city: 'pune', postalCode: '411001' })).toBe(
    '4 Lake View Road, Pune, 411001',
  );
  expect(addressLine()).toBe('');
});
