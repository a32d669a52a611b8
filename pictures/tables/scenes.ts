import { baby, bird, brand, packs, things } from '../art';
import type { Recipe, Scene } from '../compose';
import { glyph as g, line, own, type Table, tint } from '../recipes';
import { around, confetti, empty, ground } from '../scenes';
import { words } from '../words';

const white = '#ffffff';
const sleeper = g('sleeping-face');

/** The bird and its name, one above the other. */
const logo = (width: number, height: number, wing: readonly [string, string, string], ink: string): Scene => {
  const scale = (width * 0.74) / words.wrenfold.width;
  return {
    width,
    height,
    back: `<path fill="${ink}" transform="translate(${width * 0.13} ${height - 46 * scale}) scale(${scale.toFixed(3)})" d="${words.wrenfold.path}"/>`,
    items: [{ art: bird(...wing), x: width / 2, y: height * 0.36, width: Math.min(width * 0.6, height * 0.7) }],
  };
};
const PURPLE = ['#a9a1f5', brand, '#372cab'] as const;
const PAPER = ['#ffffff', '#d6d1ff', '#a59cf5'] as const;

/** Fills a phone: the subject in the upper half, room for words below. */
const page = (main: Recipe, others: Recipe[], color: string): Scene => {
  const { items, back } = around(main, others, color);
  return {
    width: 390,
    height: 844,
    back: `<rect width="390" height="844" fill="#fff"/><path fill="${tint(color, 0.1)}" d="M0 0h390v470c-70 44-130 52-195 52S70 514 0 470z"/><g transform="translate(25 120)">${back}</g>`,
    items: items.map((item) => ({ ...item, x: item.x + 25, y: item.y + 120 })),
  };
};

const row = (y: number, color: string, x = 20, lifted = false) =>
  `${lifted ? `<rect x="${x + 3}" y="${y + 5}" width="224" height="40" rx="12" fill="${brand}" fill-opacity=".16"/>` : ''}<rect x="${x}" y="${y}" width="224" height="40" rx="12" fill="#fff" stroke="${lifted ? brand : '#e3e1ee'}" stroke-width="1.4"/><rect x="${x + 8}" y="${y + 7}" width="26" height="26" rx="8" fill="${tint(color, 0.35)}"/><rect x="${x + 44}" y="${y + 16}" width="${lifted ? 96 : 78}" height="8" rx="4" fill="#d9d7e4"/><path stroke="#9c9aa5" stroke-width="2" stroke-linecap="round" d="M${x + 196} ${y + 17}h14M${x + 196} ${y + 23}h14"/>`;

const bunting = Array.from({ length: 9 }, (_, at) => {
  const x = 16 + at * 34;
  const y = 10 + 16 * Math.sin((at / 8) * Math.PI);
  return `<path fill="${['#ffd86b', '#ff9db4', '#8ff0c0', '#9fdcff'][at % 4]}" d="M${x - 11} ${y.toFixed(1)}h22l-11 22z"/>`;
}).join('');

/** Illustrations and the grounds that texts stand on. */
export const scenes: Table = {
  // First steps
  introGrowth: around(
    own(things.headTape()),
    [g('straight-ruler'), g('chart-increasing'), own(things.scale()), g('footprints')],
    '#6883e3',
  ),
  introHealth: around(g('stethoscope'), [g('thermometer'), g('syringe'), own(packs.capsule()), g('tooth')], '#4ba3bf'),
  introSleep: around(sleeper, [g('crescent-moon'), g('star'), g('zzz'), g('bed')], '#504f8b'),
  introMemories: around(
    g('framed-picture'),
    [g('camera'), g('red-heart'), g('teddy-bear'), g('birthday-cake')],
    '#f0a073',
  ),
  introFeeding: around(
    g('baby-bottle'),
    [g('breast-feeding-medium'), g('bowl-with-spoon'), own(things.pump()), g('banana')],
    '#6ad482',
  ),
  introCaregiver: around(
    own(things.heads('woman-medium', 'man-medium-light', 'baby-medium')),
    [g('baby-medium'), g('woman-medium-light'), g('old-man-medium'), g('house-with-garden')],
    '#ba88ec',
  ),
  introReminder: around(
    g('alarm-clock'),
    [g('bell'), g('spiral-calendar'), own(packs.bottle('#f0a073')), g('syringe')],
    '#f3c469',
  ),
  introActivities: around(
    own(baby('crawls', '#f37fb0', 'brown')),
    [own(things.blocks()), g('bathtub'), g('open-book'), g('playground-slide')],
    '#f995bf',
  ),
  welcome_img_new: around(
    g('baby-medium'),
    [g('baby-bottle'), g('crescent-moon'), g('teddy-bear'), g('footprints')],
    brand,
    '',
  ),
  add_new_baby_illustration: around(
    g('baby-light'),
    [g('baby-bottle'), g('socks'), g('teddy-bear'), g('sparkles')],
    '#f37fb0',
  ),
  screen_bg: ground(390, 844, '#f6f4ff', '#dcd7ff'),
  logo_image: logo(315, 240, PAPER, white),
  squareLogo: { art: bird(...PAPER), on: brand, size: 0.72 },
  splash_footer: {
    width: 390,
    height: 120,
    back: '<path fill="#fff" fill-opacity=".08" d="M0 60c60-44 120-50 190-22s140 26 200-14v96H0z"/><path fill="#fff" fill-opacity=".1" d="M0 92c70-30 140-26 210-8s130 8 180-14v50H0z"/>',
    items: [
      { ...g('star'), x: 62, y: 24, width: 12, opacity: 0.7 },
      { ...g('star'), x: 318, y: 12, width: 16, opacity: 0.7 },
    ],
  },

  // Nothing here yet
  bg_list_empty: empty(g('speech-balloon'), g('magnifying-glass-tilted-left')),
  empty_log: empty(g('notebook-with-decorative-cover'), g('pencil'), '#6ad482'),
  empty_user: empty(g('health-worker-medium-light'), g('stethoscope'), '#4ba3bf'),
  noDocuments: empty(g('card-index-dividers'), g('page-facing-up'), '#7a97e0'),
  service_not_found: empty(g('inbox-tray'), g('love-letter'), '#4ba3bf'),
  empty_image: { ...g('musical-notes'), size: 0.5, on: tint(brand, 0.1) },
  noImage: { ...line('image', '#a9a7b3', { stroke: 1.4 }), size: 0.5, on: '#f0eff5', shape: 'full' },
  dummyMemory: { ...g('framed-picture'), size: 0.5, on: '#fdeee3', shape: 'full' },

  // Something went wrong, or has to be done first
  errorScreen: page(
    g('face-with-head-bandage'),
    [g('adhesive-bandage'), g('gear'), g('baby-bottle'), g('wrench')],
    '#f0a073',
  ),
  networkFailedBG: page(
    g('electric-plug'),
    [g('cloud'), g('satellite-antenna'), g('mobile-phone-off'), g('globe-with-meridians')],
    '#7a97e0',
  ),
  underMaintenance: page(g('toolbox'), [g('wrench'), g('gear'), g('construction'), g('paintbrush')], '#f3c469'),
  forceUpdate: page(g('mobile-phone-with-arrow'), [g('sparkles'), g('rocket'), g('wrapped-gift'), g('star')], brand),

  // Timers that run

  // Cards that celebrate
  happy_birthday: {
    width: 304,
    height: 130,
    back: `<path fill="none" stroke="#fff" stroke-width="2" d="M2 6c90 28 210 28 300 0"/>${bunting}`,
    items: [
      { ...g('birthday-cake'), x: 152, y: 86, width: 84 },
      { ...g('balloon'), x: 78, y: 86, width: 52 },
      { ...g('party-popper'), x: 228, y: 92, width: 50 },
    ],
  },
  family_history_bg: around(
    own(things.heads('old-woman-light', 'man-medium', 'baby-medium-light')),
    [g('dna'), g('anatomical-heart'), g('clipboard'), g('stethoscope')],
    '#ba88ec',
  ),
  allergies_bg: around(g('peanuts'), [g('glass-of-milk'), g('egg'), g('shrimp'), g('strawberry')], '#f0a073'),

  // Grounds and banners
  baby_card_bg: ground(342, 225, '#fff1f0', '#ffcfcb', 16),
  backbaby_card_bg: ground(342, 225, '#fff7f0', '#ffdcbf', 16),
  child_idcard_bg: ground(204, 324, '#f1effd', '#cfc9ff', 14, [
    { art: bird(...PURPLE), x: 176, y: 296, width: 30, opacity: 0.5 },
  ]),
  chat_bg: ground(390, 400, '#f1effd', '#d3ccff', 0, [{ ...g('cooking'), x: 344, y: 52, width: 54, opacity: 0.7 }]),
  musicIcon: ground(160, 160, '#6a5de6', '#a9a1f5', 0, [{ ...g('musical-notes'), x: 80, y: 80, width: 76 }]),
  icon_music: ground(338, 338, '#5a4ed8', '#a9a1f5', 28, [
    { ...g('crescent-moon'), x: 169, y: 150, width: 136 },
    { ...g('musical-note'), x: 250, y: 238, width: 54 },
    { ...g('star'), x: 84, y: 90, width: 28 },
    { ...g('star'), x: 262, y: 78, width: 20 },
  ]),
  ic_music_bg: ground(160, 160, '#b05a86', '#f5a9c9', 0, [{ ...g('headphone'), x: 80, y: 66, width: 64 }]),
  referAFriend: {
    width: 130,
    height: 102,
    back: confetti(130, 102, 12),
    items: [
      { ...g('wrapped-gift'), x: 62, y: 56, width: 70 },
      { ...g('love-letter'), x: 102, y: 74, width: 36 },
    ],
  },
  sendInvite: around(
    g('love-letter'),
    [g('baby-medium-light'), g('woman-medium'), g('man-medium-light'), g('old-woman-light')],
    '#f37fb0',
  ),
  reorder_info: {
    width: 264,
    height: 190,
    back: row(8, '#6ad482') + row(132, '#f3c469') + row(66, '#7a97e0', 32, true),
    items: [{ ...g('backhand-index-pointing-up-medium-light'), x: 232, y: 112, width: 42 }],
  },
};
