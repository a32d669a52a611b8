import { criticalMedicines, toEmergencyInfo } from './emergencyInfo';

const dose = (name: string, isCritical: boolean) => ({ details: { isCritical, medicine: { name } } }) as any;

test('the emergency card names parents, contacts, allergies and critical medicines, each once', () => {
  const people = [
    { type: 'emergency_info_paediatrician', name: 'Dr. Rao' },
    { type: 'mother', name: 'Ana' },
    { type: 'EMERGENCY_INFO_OTHER', name: 'Lila' },
  ] as any[];
  const health = [
    { type: 'medical_history', name: 'Asthma' },
    { type: 'allergy', name: 'Peanuts' },
  ] as any[];
  const medicines = criticalMedicines([dose('Inhaler', true), dose('Vitamin D', false), dose('Inhaler', true)]);
  expect(toEmergencyInfo(people, health, medicines)).toEqual({
    parents: [people[1]],
    contacts: [people[0], people[2]],
    allergies: ['Peanuts'],
    medicines: ['Inhaler'],
  });
});
