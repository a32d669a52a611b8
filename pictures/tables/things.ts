import { bird, brand, diaper, packs, things } from '../art';
import type { Recipe } from '../compose';
import { disc, glyph, line, own, sign, solid, type Table, tile, tint } from '../recipes';

const white = '#ffffff';
const g = glyph;

/** The face of the assistant: the bird with a spark. */
const assistant: Recipe = {
  art: bird('#ffffff', '#cfc9ff', '#9a90f3'),
  on: brand,
  shape: 'round',
  size: 0.66,
  badge: { ...solid('sparkles', '#ffd86b'), size: 0.9 },
};

/** Food, drink and what burns it. */
export const food: Table = {
  foodTrack: tile(g('carrot'), '#f0a073'),
  icon_water: g('droplet'),
  icon_calories: g('fire'),
  calories_budget: disc(g('fire'), '#f0a073'),
  water_notification: own(things.glass(true), { badge: g('bell') }),
  glass: own(things.glass(false)),
  glass_filled: own(things.glass(true)),
  cup: g('hot-beverage'),
  breakfast: g('pancakes'),
  ic_morning_snacks: g('red-apple'),
  ic_lunch: g('curry-rice'),
  ic_dinner: g('steaming-bowl'),
  icon_foodItem: g('fork-and-knife-with-plate'),
  icon_macronutrients: own(things.pie()),
  icon_micronutrients: g('kiwi-fruit'),
  ic_foodDietPlan: disc(g('green-salad'), '#6ad482'),
  ic_walk: g('person-walking-medium-light'),
  ic_running: g('person-running-medium'),
  ic_cycling: g('person-biking-light'),
};

/** Names of babies and where they come from. */
export const names: Table = {
  boyName: g('boy-medium-light'),
  girlName: g('girl-medium'),
  origin: g('globe-showing-asia-australia'),
  religion: g('folded-hands-medium-light'),
  nakshatra: g('milky-way'),
  rasi: g('crystal-ball'),
  numerology: g('input-numbers'),
  maleGenderIcon: line('mars', '#3f7fe0', { stroke: 2.2 }),
  femaleGenderIcon: line('venus', '#d94f8c', { stroke: 2.2 }),
  unisexGenderIcon: line('venus-and-mars', '#8357d2', { stroke: 2.2 }),
  active_male: disc({ ...line('mars', '#3f7fe0', { stroke: 2.2 }), size: 0.6 }, '#3f7fe0'),
  active_female: disc({ ...line('venus', '#d94f8c', { stroke: 2.2 }), size: 0.6 }, '#d94f8c'),
};

/** Who has no photo yet. */
export const people: Table = {
  babyDefaultIcon: disc({ ...g('baby-medium'), size: 0.74 }, brand),
  defaultProfile: 'babyDefaultIcon',
  share_baby_default: tile({ ...g('baby-medium-light'), size: 0.7 }, '#f3c469'),
  userDefaultIcon: disc({ ...solid('user-round', brand), fill: tint(brand, 0.4), size: 0.6 }, brand),
  defaultUser: disc({ ...solid('user-round', '#777480'), fill: '#cfcdd6', size: 0.6 }, '#777480'),
  askWfd: assistant,
};

const paper = (color: string, mark: Recipe): Recipe => ({
  art: `<path fill="#fff" stroke="${tint(color, 0.6)}" stroke-width="1.4" stroke-linejoin="round" d="M8 2.5h11l6.5 6.5v18a2.5 2.5 0 0 1-2.5 2.5H8A2.5 2.5 0 0 1 5.5 27V5A2.5 2.5 0 0 1 8 2.5z"/><path fill="${tint(color, 0.6)}" d="M19 2.5V7a2 2 0 0 0 2 2h4.5z"/><rect x="2" y="15" width="24" height="11" rx="3" fill="${color}"/>`,
  over: mark,
  overY: 20.5,
});

/** Documents and what they are about. */
export const papers: Table = {
  PDF: paper('#e0483e', { text: 'PDF', color: white, size: 0.6 }),
  imageDoc: g('framed-picture'),
  prescriptions: g('memo', { badge: g('pill') }),
  medical_reports: g('clipboard', { badge: g('stethoscope') }),
  Ids: g('identification-card'),
  health_insurance: g('umbrella', { badge: g('red-heart') }),
  others: g('file-folder'),
  tempImg1: g('page-facing-up'),
};

/** Reminders, results and the like. */
export const moments: Table = {
  milestone_alert: disc(g('trophy'), '#f0a073', 0.25),
  growth_alert: disc(g('straight-ruler'), '#6883e3', 0.22),
  teeth_alert: disc(g('tooth'), '#73d7dd', 0.3),
  info_alert: disc(own(packs.capsule()), '#42d8d8', 0.25),
  calendar_remin: disc(g('spiral-calendar'), '#7a97e0', 0.22),
  year_img: g('birthday-cake'),
  clip: g('linked-paperclips'),
  cap: own(
    '<path fill="#7a97e0" d="M16 4l10 23c-6 3-14 3-20 0z"/><path fill="#f3c469" d="M13.3 10l9.3 9.3 1.6 3.7-13-9.5zM9.4 19.2l9.8 9.6-5 .2-6.2-6.2z"/><circle cx="16" cy="4.5" r="3.3" fill="#f37878"/>',
  ),
  lockWithSuccessTick: g('locked', { badge: sign('check', '#35a185') }),
  custom: disc({ ...g('sparkles'), size: 0.64 }, '#ba88ec', 0.22),
  timeZoneClock: g('globe-showing-europe-africa', { badge: g('alarm-clock') }),
  parentReaction1: g('smiling-face-with-smiling-eyes'),
  parentReaction2: g('slightly-smiling-face'),
  parentReaction3: g('yawning-face'),
  parentReaction4: g('weary-face'),
  alcohol: g('wine-glass'),
  pregnancy: 'obstetrics-gynecology',
  driving: g('automobile'),
  breastfeeding: g('breast-feeding-medium'),
  kidney: own(things.heartKidney()),
  liver: own(things.liver()),
  childDevelopment: g('footprints'),
  healthNutrition: g('avocado'),
  parenting: g('breast-feeding-light'),
  foodRecipes: g('cooking', { badge: g('salt') }),
  diaper: tile({ ...own(diaper()), size: 0.72 }, '#7a97e0'),
  google: own(
    '<g fill="none" stroke-width="5.2"><path stroke="#ea4335" d="M6.7 10.6A10.8 10.8 0 0 1 23.6 8.4"/><path stroke="#fbbc05" d="M6.7 21.4a10.8 10.8 0 0 1 0-10.8"/><path stroke="#34a853" d="M23.2 24a10.8 10.8 0 0 1-16.5-2.6"/><path stroke="#4285f4" d="M16 16h10.8c0 3.4-1.4 6.2-3.6 8"/></g>',
  ),
  apple: own(
    '<path fill="#000" d="M21.4 2c.2 1.7-.5 3.4-1.5 4.6-1 1.2-2.7 2.2-4.3 2-.2-1.6.6-3.3 1.5-4.4C18.2 2.9 20 2.1 21.4 2zM26.5 11.3c-1.9 1.1-2.8 2.8-2.8 4.8 0 2.4 1.4 4.3 3.6 5.1-.5 1.7-1.4 3.4-2.5 5-1.5 2.2-3 3.6-4.8 3.6-1.7 0-2.3-1-4.3-1s-2.7 1-4.3 1c-1.8.1-3.4-1.6-4.9-3.8C3.5 21.6 3 15.7 5.6 12.5c1.5-1.9 3.5-2.9 5.4-2.9 2 0 3.3 1.1 5 1.1 1.6 0 2.6-1.1 5-1.1 1.9 0 4 .6 5.5 1.7z"/>',
  ),
};

/** The ages on birthday cards. */
const NUMERAL_COLORS = ['#ffd86b', '#8ff0c0', '#ffb3c7', '#9fdcff'];
export const numerals: Table = Object.fromEntries(
  Array.from({ length: 16 }, (_, at) => [
    `${at + 1}`,
    { text: `${at + 1}`, color: NUMERAL_COLORS[at % 4], size: 1.25 },
  ]),
);
