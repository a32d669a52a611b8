import { SPECIALITY, type SpecialityCode } from '@contract/codes';

/** Whom a symptom belongs to. Where there are several, the first of these who has one of them is asked. */
const BELONGS_TO: [SpecialityCode, string[]][] = [
  [
    SPECIALITY.PEDIATRICIAN,
    [
      'abnormal-breathing',
      'cough',
      'fever',
      'general-fussiness',
      'headache',
      'heart-burn',
      'low-energy',
      'no-appetite',
      'other',
      'rash',
      'runny-nose',
      'sore-throat',
      'spit-up',
      'vomiting',
      'watery-eyes',
    ],
  ],
  [SPECIALITY.OPHTHALMOLOGISTS, ['blurry-eyes']],
  [SPECIALITY.ENT, ['ear-pain']],
  [SPECIALITY.DENTIST, ['tooth-ache']],
];

/** Three of these together are a matter of ears, nose and throat. */
const OF_A_COLD = ['abnormal-breathing', 'fever', 'cough', 'runny-nose', 'headache', 'sore-throat', 'watery-eyes'];

/** Who is best asked about these symptoms. */
export function recommendedSpeciality(symptoms: string[]): SpecialityCode | undefined {
  if (symptoms.length === 3 && symptoms.every((symptom) => OF_A_COLD.includes(symptom))) return SPECIALITY.ENT;
  return BELONGS_TO.find(([, known]) => known.some((symptom) => symptoms.includes(symptom)))?.[0];
}
