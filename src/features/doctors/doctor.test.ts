import '@/shell/texts';
import type { Doctor } from '@contract/doctors';
import { changeLanguage } from '@/foundation/texts';
import { addressLine, citySlug, cityText, doctorName, expertiseText, hoursText, upToDate } from './doctor';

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

test.each([
  ['Mon - Fri', 'en', 'HH:mm', 'Mon - Fri'],
  ['Mon - Fri', 'hi', 'HH:mm', 'सोम - शुक्र'],
  ['09:00 AM - 12:30 PM, 05:00 PM - 12:00 AM', 'en', 'HH:mm', '09:00 - 12:30, 17:00 - 00:00'],
  ['by appointment', 'en', 'h:mm A', 'by appointment'],
])('%s reads in %s with %s: %s', (hours, language, pattern, text) => {
  changeLanguage(language);
  expect(hoursText(hours, pattern)).toBe(text);
  changeLanguage('en');
});

test.each([
  ['पुणे', 'pune', 'Pune'],
  ['port blair ', 'port-blair', 'Port Blair'],
  ['new town', 'new-town', 'New town'],
])('%s is %s in the directory, and reads %s', (typed, slug, text) => {
  expect(citySlug(typed)).toBe(slug);
  expect(cityText(typed)).toBe(text);
});

test('an address has the parts that are known', () => {
  expect(addressLine({ line1: '4 Lake View Road', line2: '', city: 'pune', postalCode: '411001' })).toBe(
    '4 Lake View Road, Pune, 411001',
  );
  expect(addressLine()).toBe('');
});

test('a doctor from the directory has its clinics of today, and those that the family has added', () => {
  const clinic = (id: string, name: string, refId?: string) => ({
    id,
    active: true,
    healthcareFacility: { id, name, refId, phoneNumber: '' as const, email: '', notes: '' },
    timings: [],
  });
  const own = { locations: [clinic('1', 'Lake clinic', 'listed'), clinic('2', 'Clinic by the school')] };
  const listed = { locations: [clinic('listed', 'Lake clinic and day care')] };
  const names = (doctor: Pick<Doctor, 'locations'>) => doctor.locations.map((one) => one.healthcareFacility.name);
  expect(names(upToDate(own, listed))).toEqual(['Lake clinic and day care', 'Clinic by the school']);
  expect(names(upToDate(own))).toEqual(['Lake clinic', 'Clinic by the school']);
});
