import { recommendedSpeciality } from './recommend';

test.each([
  [['fever', 'cough', 'runny-nose'], 'otorhinolaryngologist-ent'],
  [['fever', 'cough'], 'pediatrician'],
  [['fever', 'cough', 'runny-nose', 'headache'], 'pediatrician'],
  [['fever', 'cough', 'rash'], 'pediatrician'],
  [['tooth-ache', 'ear-pain'], 'otorhinolaryngologist-ent'],
  [['tooth-ache'], 'dentist'],
  [['blurry-eyes', 'ear-pain', 'tooth-ache'], 'ophthalmologists'],
  [['tooth-ache', 'fever'], 'pediatrician'],
  [['Fever'], undefined],
  [['toString'], undefined],
])('%s: %s', (symptoms, speciality) => {
  expect(recommendedSpeciality(symptoms)).toBe(speciality);
});
