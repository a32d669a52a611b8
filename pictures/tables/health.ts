import { packs, things } from '../art';
import { disc, glyph, line, no, own, sign, type Table } from '../recipes';

const stat = (name: string, color: string) => disc({ ...line(name, color), size: 0.58 }, color);

/** The kinds of a diaper, on its own tints. */
export const diapers: Table = {
  wet: disc(glyph('droplet'), '#77e5f4', 0.28),
  dry: disc(glyph('sparkles'), '#9593ff', 0.2),
  mixed: disc(glyph('pile-of-poo', { badge: glyph('droplet') }), '#cdda82', 0.35),
  dirty: disc(glyph('pile-of-poo'), '#f3c469', 0.28),
};

/** What summaries count: sides, lowest and highest, averages. */
export const statistics: Table = {
  left: own(things.breasts(true, false)),
  right: own(things.breasts(false, true)),
  both: own(things.breasts(true, true)),
  min: stat('arrow-down-to-line', '#35a185'),
  max: stat('arrow-up-to-line', '#f0832a'),
  avg: stat('chart-no-axes-column', '#7d4ed0'),
  avgDuration: stat('timer', '#4b80e4'),
  avgInterval: stat('arrow-left-right', '#b4881f'),
  bottle_session: stat('milk', '#7d4ed0'),
  day: stat('sun', '#d98a00'),
  night: stat('moon', '#504f8b'),
  minTemp: stat('thermometer-snowflake', '#2f8fd0'),
  maxTemp: stat('thermometer-sun', '#e0533f'),
  avgTemp: stat('thermometer', '#35a185'),
  countTemp: stat('clipboard-list', '#7d4ed0'),
};

export const symptoms: Table = {
  'spit-up': glyph('baby-medium-light', { badge: glyph('sweat-droplets') }),
  'abnormal-breathing': glyph('lungs'),
  cough: glyph('face-exhaling'),
  fever: glyph('hot-face'),
  'general-fussiness': glyph('loudly-crying-face'),
  'low-energy': glyph('low-battery'),
  'no-appetite': own(things.stomachNo()),
  rash: own(things.rash()),
  vomiting: glyph('face-vomiting'),
  'runny-nose': glyph('sneezing-face'),
  'generic-symptoms': glyph('stethoscope'),
};

export const teethingSymptoms: Table = {
  'mild-fever': glyph('thermometer', { badge: sign('arrow-up', '#f0832a') }),
  'chewing-on-objects': own(things.ring()),
  'loss-of-appetite': glyph('bowl-with-spoon', { badge: no }),
  'changes-in-bowel-movements': 'activity-diaper-dirty',
  'trouble-sleeping': glyph('crescent-moon', { badge: no }),
  'increased-drooling': glyph('drooling-face'),
  'rubbing-the-ears-or-cheeks': glyph('ear-medium-light', { badge: glyph('raised-hand-medium-light') }),
  'swollen-or-tender-gums': glyph('mouth', { badge: sign('plus', '#e0533f') }),
  'irritability-or-fussiness': glyph('face-with-steam-from-nose'),
};

const spoon =
  '<path fill="none" stroke="#b4881f" stroke-width="3.5" stroke-linecap="round" d="M15 15L27 27"/><circle cx="10.5" cy="10.5" r="6.5" fill="#b4881f"/>';
const drop = '<path fill="#4b80e4" d="M16 3c6 8 9 12 9 16a9 9 0 0 1-18 0c0-4 3-8 9-16z"/>';
const wave =
  '<path fill="none" stroke="#4b80e4" stroke-width="4" stroke-linecap="round" d="M3 11c4-5 8-5 13 0s9 5 13 0M3 22c4-5 8-5 13 0s9 5 13 0"/>';
const leaf = '<path fill="#33a74d" d="M5 27C2 12 12 4 28 4c1 15-6 24-18 21z"/>';
const cross = '<path fill="#e85959" d="M12 4h8v8h8v8h-8v8h-8v-8H4v-8h8z"/>';
const dots =
  '<g fill="#8a94d8"><circle cx="9" cy="10" r="3.5"/><circle cx="22" cy="8" r="3.5"/><circle cx="15" cy="17" r="3.5"/><circle cx="25" cy="21" r="3.5"/><circle cx="8" cy="25" r="3.5"/></g>';

export const medicineForms: Table = {
  'medicineform-kit': own(packs.kit()),
  'medicineform-respules': own(packs.vials()),
  'medicineform-strips': own(packs.strip()),
  'medicineform-soap': glyph('soap'),
  'medicineform-spray': own(packs.spray()),
  'medicineform-powder': own(packs.jar('#ba88ec', dots)),
  'medicineform-sachet': own(packs.sachet('#6fcfc0', dots)),
  'medicineform-infusion': own(packs.drip()),
  'medicineform-solution': glyph('test-tube'),
  'medicineform-ointment': own(packs.tube('#f0a073', cross)),
  'medicineform-lotion': glyph('lotion-bottle'),
  'medicineform-gel': own(packs.tube('#73d7dd', drop)),
  'medicineform-suspension': own(packs.bottle('#e8a0b8', wave)),
  'medicineform-liquid': own(packs.bottle('#6fb6ed', drop)),
  'medicineform-inhaler': own(packs.inhaler()),
  'medicineform-drops': own(packs.drops()),
  'medicineform-cream': own(packs.jar('#f3c469', leaf)),
  'medicineform-syrup': own(packs.bottle('#b5651d', spoon)),
  'medicineform-capsule': 'activity-medicine',
  'medicineform-injection': 'activity-vaccination',
  'medicineform-tablet': own(packs.tablets()),
  'medicineform-default': glyph('pill'),
};

/** Consultations: what parents are asked, whom they can ask, and how it stands. */
export const experts: Table = {
  overweight: 'activity-growth-weight',
  smoking: glyph('cigarette'),
  high_bp: glyph('anatomical-heart', { badge: sign('arrow-up', '#e0533f') }),
  high_cholesterol: glyph('butter', { badge: sign('arrow-up', '#e0533f') }),
  diabetes: glyph('drop-of-blood', { badge: glyph('candy') }),
  lung_disease: glyph('lungs', { badge: sign('plus', '#e0533f') }),
  recent_surgery: glyph('adhesive-bandage'),
  none: disc({ ...line('circle-slash', '#777480'), size: 0.6 }, '#777480'),
  baby: glyph('baby-medium'),
  yes: disc({ ...line('check', '#2f8f5b'), stroke: 2.4, size: 0.6 }, '#3db773', 0.2),
  no: disc({ ...line('x', '#c9332b'), stroke: 2.4, size: 0.6 }, '#e85959', 0.2),
  not_sure: disc({ ...line('circle-question-mark', '#9b6a00'), size: 0.62 }, '#f3c469', 0.3),
  completed: line('circle-check', '#35a185'),
  schedule: line('calendar-clock', '#b98300'),
  other: glyph('health-worker-medium-light'),
  dentist: glyph('tooth', { badge: glyph('toothbrush') }),
  'otorhinolaryngologist-ent': glyph('ear-medium', { badge: glyph('nose-medium') }),
  'dietitian-nutritionist': glyph('green-salad'),
  pediatrician: glyph('baby-light', { badge: glyph('stethoscope') }),
  'child-psychologist': glyph('brain'),
  ophthalmologists: glyph('eye'),
  'obstetrics-gynecology': glyph('pregnant-woman-medium-light'),
  'blurry-eyes': glyph('glasses', { badge: glyph('eyes') }),
  headache: glyph('face-with-head-bandage'),
  'heart-burn': 'headache',
  'tooth-ache': glyph('tooth', { badge: glyph('high-voltage') }),
  'ear-pain': glyph('ear-medium-light', { badge: glyph('high-voltage') }),
  'sore-throat': glyph('scarf', { badge: glyph('face-with-thermometer') }),
  'watery-eyes': 'blurry-eyes',
};
