import { TAXONOMY, type Taxonomy } from '@contract/codes';
import type { Term } from '@contract/content';
import { picturePath } from '../files/pictures';
import type { Services } from '../services';
import { categoryTerms } from './community';
import { vaccinationTerms } from './vaccinations';

type Row = Pick<Term, 'name'> & { glyph?: string };

const CREATED = '2025-01-01T00:00:00.000Z';

export const slugOf = (name: string) =>
  name
    .toLowerCase()
    .replace(/['’]/g, '')
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, '-')
    .replace(/^-|-$/g, '');

/** "Runny nose: nose" is a name and its glyph. */
const rows = (...lines: string[]): Row[] =>
  lines.map((line) => {
    const [name = '', glyph] = line.split(': ');
    return { name, glyph };
  });

/** The look-up lists. Their order is the order of the rows. */
const taxonomies: Partial<Record<Taxonomy, Row[]>> = {
  [TAXONOMY.MEDICAL_SYMPTOM]: rows(
    'Fever: thermometer',
    'Cough: face-exhaling',
    'Runny nose: sneezing-face',
    'Sore throat: face-with-medical-mask',
    'Ear pain: ear',
    'Headache: face-with-head-bandage',
    'Tooth ache: tooth',
    'Vomiting: face-vomiting',
    'Spit up: sweat-droplets',
    'No appetite: fork-and-knife-with-plate',
    'Heart burn: fire',
    'Diarrhea: toilet',
    'Constipation: persevering-face',
    'Rash: face-with-thermometer',
    'Watery eyes: crying-face',
    'Blurry eyes: eye',
    'Abnormal breathing: lungs',
    'Low energy: low-battery',
    'General fussiness: loudly-crying-face',
    'Other: thinking-face',
  ),
  [TAXONOMY.TEETHING_SYMPTOM]: rows(
    'Mild fever: thermometer',
    'Chewing on objects: teddy-bear',
    'Loss of appetite: fork-and-knife-with-plate',
    'Changes in bowel movements: toilet',
    'Trouble sleeping: sleepy-face',
    'Increased drooling: drooling-face',
    'Rubbing the ears or cheeks: ear',
    'Swollen or tender gums: tooth',
    'Irritability or fussiness: loudly-crying-face',
  ),
  [TAXONOMY.MEDICINE_TYPE]: rows(
    'Capsule: pill',
    'Cream: lotion-bottle',
    'Drops: droplet',
    'Gel: lotion-bottle',
    'Infusion: test-tube',
    'Inhaler: wind-face',
    'Injection: syringe',
    'Kit: package',
    'Liquid: sake',
    'Lotion: lotion-bottle',
    'Ointment: lotion-bottle',
    'Powder: salt',
    'Respules: test-tube',
    'Sachet: envelope',
    'Soap: soap',
    'Solution: test-tube',
    'Spray: sweat-droplets',
    'Strips: adhesive-bandage',
    'Suspension: sake',
    'Syrup: honey-pot',
    'Tablet: pill',
  ),
  [TAXONOMY.SOLID_FOOD_TYPE]: rows(
    'Fruits: red-apple',
    'Vegetables: broccoli',
    'Cereals: bowl-with-spoon',
    'Dairy: cheese-wedge',
    'Meat and fish: poultry-leg',
    'Others: pot-of-food',
  ),
  [TAXONOMY.SOLID_FOOD_REACTION]: rows(
    'Loved it: smiling-face-with-heart-eyes',
    'Liked it: slightly-smiling-face',
    'Hated it: confounded-face',
    'Allergic reaction: hot-face',
  ),
  [TAXONOMY.MEDICAL_CONDITION_CHILDREN]: rows(
    'Acid reflux',
    'Allergic rhinitis',
    'Anaemia',
    'Asthma',
    'Autism spectrum disorder',
    'Birthmark',
    'Bronchiolitis',
    'Celiac disease',
    'Cerebral palsy',
    'Chickenpox',
    'Chronic constipation',
    'Cleft lip or palate',
    'Clubfoot',
    'Colic',
    'Congenital heart disease',
    'Congenital hypothyroidism',
    'Croup',
    'Cystic fibrosis',
    'Diabetes type 1',
    'Down syndrome',
    'Ear infections',
    'Eczema',
    'Epilepsy',
    'Febrile seizures',
    'G6PD deficiency',
    'Haemophilia',
    'Hearing loss',
    'Hernia',
    'Hip dysplasia',
    'Hydrocephalus',
    'Jaundice',
    'Kidney disease',
    'Lactose intolerance',
    'Muscular dystrophy',
    'Phenylketonuria',
    'Pneumonia',
    'Premature birth',
    'Sickle cell disease',
    'Speech delay',
    'Spina bifida',
    'Squint',
    'Thalassaemia',
    'Tongue-tie',
    'Urinary tract infections',
    'Vision impairment',
  ),
  [TAXONOMY.MEDICAL_CONDITION_ADULT]: rows(
    'Anaemia',
    'Anxiety disorder',
    'Arthritis',
    'Asthma',
    'Bipolar disorder',
    'Breast cancer',
    'Celiac disease',
    'Chronic kidney disease',
    'Chronic lung disease',
    'Colorectal cancer',
    'Coronary artery disease',
    "Crohn's disease",
    'Cystic fibrosis',
    'Depression',
    'Diabetes type 1',
    'Diabetes type 2',
    'Eczema',
    'Endometriosis',
    'Epilepsy',
    'Gestational diabetes',
    'Glaucoma',
    'Haemophilia',
    'Heart failure',
    'Hepatitis B',
    'High blood pressure',
    'High cholesterol',
    'Hyperthyroidism',
    'Hypothyroidism',
    'Migraine',
    'Multiple sclerosis',
    'Obesity',
    'Osteoporosis',
    "Parkinson's disease",
    'Pre-eclampsia',
    'Psoriasis',
    'Schizophrenia',
    'Sickle cell disease',
    'Stroke',
    'Thalassaemia',
    'Tuberculosis',
  ),
};

const lists = new Map(
  Object.entries(taxonomies).map(([taxonomy, listed]) => [
    taxonomy,
    listed.map(({ glyph, ...row }, index) => {
      const slug = slugOf(row.name);
      const term: Term = { id: `${taxonomy}-${slug}`, slug, order: index + 1, createdDate: CREATED, ...row };
      return { term, picture: glyph && picturePath({ glyph }) };
    }),
  ]),
);

/** Lists that other catalogues hold, in the language of the call. */
const elsewhere = new Map([...vaccinationTerms, [TAXONOMY.COMMUNITY_GROUP_CATEGORY, categoryTerms]]);

export const termsOf = ({ files }: Services, taxonomy: string): Term[] | undefined =>
  elsewhere.get(taxonomy)?.() ??
  lists.get(taxonomy)?.map(({ term, picture }) => (picture ? { ...term, image: files.address(picture) } : term));

/** Icons of symptoms are fetched by slug, those of teething with "teething-" before it. */
export function symptomGlyph(icon: string) {
  const [taxonomy, slug] = icon.startsWith('teething-')
    ? [TAXONOMY.TEETHING_SYMPTOM, icon.slice('teething-'.length)]
    : [TAXONOMY.MEDICAL_SYMPTOM, icon];
  return taxonomies[taxonomy]?.find((row) => slugOf(row.name) === slug)?.glyph;
}
