import { baby, things } from '../art';
import type { Recipe } from '../compose';
import { disc, glyph, own, type Table, tint } from '../recipes';

/** Milestones stand beside photos: each on a disc in the colour of its category. */
function category(name: string, color: string, subjects: Record<string, Recipe>): Table {
  const entries = Object.entries(subjects).map(([title, subject]) => [
    `${name}-${title}`,
    disc({ size: 0.64, ...subject }, color, 0.22),
  ]);
  return Object.fromEntries(entries);
}

const g = glyph;
const SUN =
  '<g fill="#f9cf6b">' +
  Array.from({ length: 12 }, (_, at) => `<circle cx="16" cy="3.5" r="3.5" transform="rotate(${at * 30} 16 16)"/>`).join(
    '',
  ) +
  '</g><circle cx="16" cy="16" r="12.5" fill="#fff3d2"/>';
const leaf = (band: string) =>
  `<rect x="2" y="3" width="28" height="27" rx="6" fill="${tint(band, 0.2)}"/><path fill="${band}" d="M8 3h16a6 6 0 0 1 6 6v1H2V9a6 6 0 0 1 6-6z"/><path fill="none" stroke="${band}" stroke-width="2.4" stroke-linecap="round" d="M9.5 2v3M22.5 2v3"/>`;
const YEARS = ['#5b8def', '#35a185', '#d9772b', '#9455e3', '#d6508a'];

/** A day is a sun with its number, a month a leaf of the calendar that changes colour with the year. */
const days: Table = Object.fromEntries(
  Array.from({ length: 90 }, (_, at) => [
    `days-${at + 1}-${at ? 'days' : 'day'}`,
    { art: SUN, over: { text: `${at + 1}`, color: '#8a5a00', size: at < 9 ? 0.62 : 0.54 } },
  ]),
);
const months: Table = Object.fromEntries(
  Array.from({ length: 60 }, (_, at) => {
    const color = YEARS[Math.floor(at / 12)]!;
    const number = { text: `${at + 1}`, color: '#303136', size: 0.56 };
    return [`months-${at + 1}-${at ? 'months' : 'month'}`, { art: leaf(color), over: number, overY: 20 }];
  }),
);
const weeks: Table = Object.fromEntries(
  [4, 8, 12, 16, 20, 24, 28, 32, 36, 40].map((week) => [
    `pregnancy-${week}-${week === 4 ? 'week' : 'weeks'}-pregnant`,
    {
      ...disc({ text: `${week}`, color: '#a83a6a', size: 0.56 }, '#f37fb0', 0.25),
      badge: g('pregnant-woman-medium-light'),
    },
  ]),
);

export const milestones: Table = {
  'dates-specific-date': disc({ ...g('spiral-calendar'), size: 0.64 }, '#7a97e0', 0.22),
  ...days,
  ...months,
  ...weeks,
  ...category('activities', '#47baeb', {
    'flies-on-a-plane': g('airplane'),
    'goes-to-the-beach': g('beach-with-umbrella'),
    'goes-to-the-park': g('deciduous-tree'),
    'goes-to-the-supermarket': g('shopping-cart'),
    'goes-to-the-trip': g('luggage'),
    'goes-to-the-zoo': g('elephant'),
    'plays-in-a-sandpit': g('bucket'),
    'plays-on-the-seesaw': own(things.seesaw()),
    'plays-on-the-slide': g('playground-slide'),
    'rides-a-car': g('automobile'),
    'rides-on-a-train': g('locomotive'),
    'sails-on-a-boat': g('sailboat'),
    'says-a-word': own(things.bubble('#3f8fc4')),
    'says-goodbye': g('waving-hand-medium-light'),
    'says-mama-dada': g('speaking-head', { badge: g('red-heart') }),
    'says-no': g('woman-gesturing-no'),
    swings: own(things.swing()),
    'takes-the-metro': g('metro'),
  }),
  ...category('first-moments', '#f0a073', {
    baptism: g('church'),
    christening: g('dove'),
    'first-bath': g('bathtub'),
    'first-big-kid-potty': g('toilet'),
    'first-birthday': g('birthday-cake'),
    'first-crawl': own(baby('crawls', '#7a97e0', 'fair')),
    'first-day-at-daycare': g('backpack'),
    'first-day-at-kindergarten': g('crayon'),
    'first-day-at-the-beach': g('spiral-shell'),
    'first-day-home': g('house-with-garden'),
    'first-day-of-school': g('school'),
    'first-dentist-visit': g('tooth', { badge: g('sparkles') }),
    'first-doctor-visit': g('stethoscope'),
    'first-family-photo': g('camera-with-flash'),
    'first-haircut': g('scissors'),
    'first-heads-up': own(baby('lies', '#f3c469', 'warm')),
    'first-laughgiggling': g('grinning-squinting-face'),
    'first-mimic-sounds': g('parrot'),
    'first-night-home': g('night-with-stars'),
    'first-night-in-bid-kid-bed': g('bed'),
    'first-open-and-closes-hands': g('hand-with-fingers-splayed-medium-light'),
    'first-photoshoot': g('framed-picture'),
    'first-playdate': own(things.heads('baby-medium', 'baby-light')),
    'first-pulls-up-onto-furniture': own(baby('stands', '#f37878', 'brown'), { badge: g('chair') }),
    'first-rolling-over': own(baby('rolls', '#6fcfc0', 'fair', 70)),
    'first-self-feeding': g('spoon'),
    'first-slept-through-the-night': g('sleeping-face'),
    'first-smile': g('smiling-face-with-smiling-eyes'),
    'first-steps': g('footprints'),
    'first-time-drinks-from-a-cup': g('cup-with-straw'),
    'first-time-playing-their-feet': g('foot-medium-light'),
    'first-time-saying-dada': g('man-beard', { badge: g('speech-balloon') }),
    'first-time-saying-mama': g('woman', { badge: g('speech-balloon') }),
    'first-time-sitting-up': own(baby('sits', '#ba88ec', 'warm')),
    'first-time-standing-up': own(baby('stands', '#6ad482', 'brown')),
    'first-time-swimming': g('goggles', { badge: g('water-wave') }),
    'first-time-trying-solid-food': g('bowl-with-spoon'),
    'first-tooth-shedding': g('tooth', { badge: g('coin') }),
    'first-tooth': g('tooth'),
    'first-toy': g('teddy-bear'),
    'first-vacation': g('palm-tree'),
    'first-word': g('speaking-head'),
    'is-born': g('baby-light', { badge: g('sparkles') }),
    'kuan-pujan': g('folded-hands-medium', { badge: g('droplet') }),
    'naming-ceremony': g('label', { badge: g('red-heart') }),
  }),
  ...category('holidays', '#f37878', {
    baisakhi: g('sheaf-of-rice'),
    'basant-panchami': g('sunflower'),
    christmas: g('christmas-tree'),
    diwali: g('diya-lamp'),
    easter: g('hatching-chick'),
    'eid-al-adha': g('ewe'),
    'eid-al-fitr': g('crescent-moon', { badge: g('star') }),
    'fathers-day': g('necktie'),
    'grandparents-day': own(things.heads('old-woman-medium-light', 'old-man-medium')),
    halloween: g('jack-o-lantern'),
    hanukkah: own(things.menorah()),
    holi: own(things.holi()),
    'independence-day': g('fireworks'),
    kwanzaa: own(things.kinara()),
    lohri: g('fire'),
    'makar-sankranti': g('kite'),
    'mothers-day': g('bouquet'),
    navratri: g('long-drum'),
    'new-year': g('party-popper'),
    onam: g('canoe'),
    pongal: g('pot-of-food'),
    rakhi: own(things.rakhi()),
    'st-patricks-day': g('shamrock'),
    thanksgiving: g('turkey'),
    'valentines-day': g('heart-with-arrow'),
  }),
  ...category('movement', '#41a4ab', {
    'climbs-up-and-down': g('ladder'),
    crawls: own(baby('crawls', '#f0a073', 'brown')),
    jumps: own(baby('jumps', '#f37878', 'warm')),
    'kicks-the-ball': g('soccer-ball'),
    'lifts-head': own(baby('lies', '#7a97e0', 'fair')),
    'rolls-over': own(baby('rolls', '#ba88ec', 'brown', -70)),
    runs: own(baby('runs', '#f3c469', 'brown')),
    'shakes-a-rattle': own(things.rattle()),
    'sits-up': own(baby('sits', '#6ad482', 'fair')),
    'stands-up': own(baby('stands', '#7a97e0', 'warm')),
    teeths: g('tooth'),
    'walks-up-and-down-the-stairs': own(things.stairs()),
    walks: own(baby('walks', '#f37fb0', 'fair')),
  }),
  ...category('pregnancy', '#f37fb0', {
    'avoiding-food': own(things.stomachNo()),
    'baby-shower': g('wrapped-gift'),
    'big-announcement': g('megaphone'),
    'birth-story': g('scroll'),
    'buying-a-first-baby-item': g('shopping-bags'),
    'choosing-a-name': g('pencil', { badge: g('red-heart') }),
    'craving-food': g('soft-ice-cream'),
    'due-date': g('tear-off-calendar'),
    'end-of-first-trimester': own(things.thirds(1)),
    'end-of-second-trimester': own(things.thirds(2)),
    'end-of-third-trimester': own(things.thirds(3)),
    'feeling-baby-move': g('pregnant-woman-medium', { badge: g('sparkles') }),
    'feeling-labor-begins': g('stopwatch'),
    'finding-out-the-babys-gender': own(things.genders()),
    'first-heartbeat': g('beating-heart'),
    'first-kick': g('footprints', { badge: g('collision') }),
    'first-time-hearing-heartbeat': g('headphone', { badge: g('red-heart') }),
    'first-ultrasound-picture': own(things.ultrasound(true)),
    'gender-reveal-party': g('balloon', { badge: g('confetti-ball') }),
    'gender-test': g('test-tube'),
    'morning-sickness': g('nauseated-face'),
    nursery: own(things.crib()),
    'packing-bag-to-the-hospital': g('briefcase', { badge: g('hospital') }),
    'positive-pregnancy-test': own(things.pregnancyTest()),
    'someone-else-feels-the-baby-move': g('pregnant-woman-light', { badge: g('raised-hand-medium') }),
    ultrasound: own(things.ultrasound(false)),
    'visiting-a-doctor': g('health-worker-medium-light'),
    'wearing-maternity-clothes': g('dress'),
  }),
  ...category('routines', '#7a97e0', {
    'attends-class': g('graduation-cap'),
    'begins-to-sort-shapes-and-colors': own(things.sorting()),
    'brushes-teeth': g('toothbrush'),
    'build-blocks': own(things.blocks()),
    cleans: g('broom'),
    'counts-numbers': g('abacus'),
    dances: g('ballet-shoes'),
    'drinks-from-a-cup': g('beverage-box'),
    'drinks-milk': g('glass-of-milk'),
    'eats-on-his-her-own': g('fork-and-knife-with-plate'),
    'gets-haircut': g('hair-pick'),
    'plays-puzzles': g('puzzle-piece'),
    'puts-on-clothes': g('t-shirt'),
    'reads-a-book': g('open-book'),
    scribbles: g('crayon', { badge: g('artist-palette') }),
    sings: g('microphone'),
    'takes-a-bath': g('soap', { badge: g('bubbles') }),
    'takes-a-new-photo': g('selfie'),
    'trims-nails': g('hand-with-fingers-splayed-medium', { badge: g('scissors') }),
  }),
};
