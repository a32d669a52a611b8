import { baby, bird, brand, packs, things } from '../art';
import type { Recipe, Scene } from '../compose';
import { glyph as g, line, own, solid, type Table, tint } from '../recipes';
import { around, confetti, empty, ground, party } from '../scenes';
import { words } from '../words';
import { assistant } from './things';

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

/** A running timer's card: deep enough for white words. */
const timer = (color: string, over: string, subject: Recipe, height: number): Scene =>
  ground(358, height, color, over, 0, [{ ...subject, x: 318, y: height * 0.5, width: height * 0.62, opacity: 0.16 }]);

const row = (y: number, color: string, x = 20, lifted = false) =>
  `${lifted ? `<rect x="${x + 3}" y="${y + 5}" width="224" height="40" rx="12" fill="${brand}" fill-opacity=".16"/>` : ''}<rect x="${x}" y="${y}" width="224" height="40" rx="12" fill="#fff" stroke="${lifted ? brand : '#e3e1ee'}" stroke-width="1.4"/><rect x="${x + 8}" y="${y + 7}" width="26" height="26" rx="8" fill="${tint(color, 0.35)}"/><rect x="${x + 44}" y="${y + 16}" width="${lifted ? 96 : 78}" height="8" rx="4" fill="#d9d7e4"/><path stroke="#9c9aa5" stroke-width="2" stroke-linecap="round" d="M${x + 196} ${y + 17}h14M${x + 196} ${y + 23}h14"/>`;

const bunting = Array.from({ length: 9 }, (_, at) => {
  const x = 16 + at * 34;
  const y = 10 + 16 * Math.sin((at / 8) * Math.PI);
  return `<path fill="${['#ffd86b', '#ff9db4', '#8ff0c0', '#9fdcff'][at % 4]}" d="M${x - 11} ${y.toFixed(1)}h22l-11 22z"/>`;
}).join('');

const thermometer = () => {
  const marks = Array.from({ length: 36 }, (_, at) => `M${at % 5 ? 46 : 42} ${36 + at * 10}h${at % 5 ? 6 : 10}`).join(
    '',
  );
  return `<path fill="#fdeeee" stroke="#f3b8b8" stroke-width="2" d="M35 3a21 21 0 0 0-21 21v372a32 32 0 1 0 42 0V24A21 21 0 0 0 35 3z"/><path fill="#f37878" d="M35 120a7 7 0 0 1 7 7v271a21 21 0 1 1-14 0V127a7 7 0 0 1 7-7z"/><path stroke="#d99a9a" stroke-width="1.6" stroke-linecap="round" d="${marks}"/>`;
};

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
  login_main_logo: logo(224, 201, PURPLE, brand),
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
  empty_calendar: empty(g('spiral-calendar'), g('bell'), '#7a97e0'),
  empty_log: empty(g('notebook-with-decorative-cover'), g('pencil'), '#6ad482'),
  empty_memories_placeholder: empty(g('camera'), g('red-heart'), '#f0a073'),
  empty_milestone_placeholder: empty(g('trophy'), g('magnifying-glass-tilted-left'), '#f0a073'),
  empty_user: empty(g('health-worker-medium-light'), g('stethoscope'), '#4ba3bf'),
  emptyDoc: empty(g('open-file-folder'), g('page-facing-up'), '#f3c469'),
  noDocuments: empty(g('card-index-dividers'), g('page-facing-up'), '#7a97e0'),
  noDataFound: empty(g('magnifying-glass-tilted-left'), undefined, '#7a97e0'),
  noSearchFoundIcon: empty(g('magnifying-glass-tilted-right'), g('thinking-face')),
  ic_searchplaceholder: empty(own(packs.bottle('#f0a073')), g('magnifying-glass-tilted-left'), '#42b8c8'),
  ic_noData: empty(g('pot-of-food'), g('magnifying-glass-tilted-left'), '#6ad482'),
  no_faq_found: empty(g('thinking-face'), g('red-question-mark'), '#f3c469'),
  service_not_found: empty(g('inbox-tray'), g('love-letter'), '#4ba3bf'),
  vaccination_empty_screen: empty(g('syringe'), g('shield'), '#ba88ec'),
  medicineTab: empty(own(packs.bottle('#f0a073')), own(packs.capsule()), '#42b8c8'),
  reminderPlaceholder: empty(g('alarm-clock'), g('spiral-calendar'), '#f3c469'),
  empty_image: { ...g('musical-notes'), size: 0.5, on: tint(brand, 0.1) },
  noImage: { ...line('image', '#a9a7b3', { stroke: 1.4 }), size: 0.5, on: '#f0eff5', shape: 'full' },
  dummyMemory: { ...g('framed-picture'), size: 0.5, on: '#fdeee3', shape: 'full' },
  tempImg2: { ...g('sunrise-over-mountains'), size: 0.62, on: '#fff3dc', shape: 'full' },
  tempImg3: { ...g('teddy-bear'), size: 0.62, on: '#f8e6d8', shape: 'full' },
  tempImg4: ground(358, 200, '#f1effd', '#cfc9ff', 16, [{ ...g('baby-medium'), x: 179, y: 100, width: 90 }]),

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
  nursing_timer_bg: timer('#1d6f97', '#47baeb', g('breast-feeding-medium-light'), 150),
  pumping_timer_bg: timer('#4a5fae', '#8ba6f0', own(things.pump()), 150),
  sleep_timer_bg: timer('#504f8b', '#8583d1', g('crescent-moon'), 140),
  other_act_timer_bg: timer('#35695f', '#6fcfb8', own(things.blocks()), 126),

  // Cards that celebrate
  every_year_bg: party('#5143d9'),
  every_month_bg: party('#a43e72'),
  every_day_bg: party('#27708f'),
  share_year_bg: party('#5143d9', [
    { ...g('balloon'), x: 300, y: 70, width: 64 },
    { ...g('balloon'), x: 44, y: 92, width: 48 },
  ]),
  month_share_bg: party('#a43e72', [
    { ...g('wrapped-gift'), x: 296, y: 424, width: 64 },
    { ...g('balloon'), x: 44, y: 70, width: 54 },
  ]),
  share_daybg: party('#27708f', [
    { ...g('baby-bottle'), x: 296, y: 424, width: 60 },
    { ...g('sun-with-face'), x: 48, y: 66, width: 58 },
  ]),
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
  reviewModalBg: {
    ...ground(350, 300, white, '#f1effd', 0, [
      { ...g('star'), x: 95, y: 44, width: 22 },
      { ...g('star'), x: 135, y: 32, width: 26 },
      { ...g('star'), x: 175, y: 28, width: 30 },
      { ...g('star'), x: 215, y: 32, width: 26 },
      { ...g('star'), x: 255, y: 44, width: 22 },
    ]),
  },
  ratingLeftIcon: own(
    '<g transform="rotate(-24 16 16)"><path fill="#f3c469" d="M17 2c5 6 5 14 0 22-6-5-7-15 0-22z"/><path fill="#6ad482" d="M8 14c6 2 9 7 9 15-7-1-11-7-9-15z"/></g>',
  ),
  ratingRightIcon: own(
    '<g transform="matrix(-1 0 0 1 32 0) rotate(-24 16 16)"><path fill="#f3c469" d="M17 2c5 6 5 14 0 22-6-5-7-15 0-22z"/><path fill="#6ad482" d="M8 14c6 2 9 7 9 15-7-1-11-7-9-15z"/></g>',
  ),

  // Grounds and banners
  headerBackground: ground(390, 200, '#efedff', '#cfc9ff'),
  bg_userProfile: ground(390, 180, '#efedff', '#cfc9ff', 0, [
    { ...g('speech-balloon'), x: 338, y: 60, width: 44, opacity: 0.5 },
  ]),
  analytics_header: ground(390, 160, '#e4f8f0', '#9fe6cb', 0, [{ ...g('bar-chart'), x: 330, y: 84, width: 76 }]),
  analytics_banner: ground(358, 140, '#e4f8f0', '#9fe6cb', 16, [
    { ...g('chart-increasing'), x: 290, y: 70, width: 84 },
    { ...g('magnifying-glass-tilted-left'), x: 232, y: 98, width: 44 },
  ]),
  ic_baby_banner: ground(358, 140, '#fff3dc', '#ffe0a3', 16, [
    { ...g('baby-medium-light'), x: 286, y: 76, width: 84 },
    { ...g('baby-bottle'), x: 226, y: 96, width: 42 },
  ]),
  ic_baby_Schedule_banner: ground(358, 140, '#e9efff', '#bccdff', 16, [
    { ...g('spiral-calendar'), x: 286, y: 72, width: 82 },
    { ...g('alarm-clock'), x: 224, y: 94, width: 46 },
  ]),
  baby_card_bg: ground(342, 225, '#fff1f0', '#ffcfcb', 16, [
    { ...solid('heart-pulse', '#f37878'), fill: 'none', x: 306, y: 190, width: 40, opacity: 0.35 },
  ]),
  backbaby_card_bg: ground(342, 225, '#fff7f0', '#ffdcbf', 16),
  child_idcard_bg: ground(204, 324, '#f1effd', '#cfc9ff', 14, [
    { art: bird(...PURPLE), x: 176, y: 296, width: 30, opacity: 0.5 },
  ]),
  babyProfileBackground: {
    width: 184,
    height: 184,
    back: `<circle cx="92" cy="92" r="90" fill="${tint(brand, 0.07)}"/><circle cx="92" cy="92" r="76" fill="${tint(brand, 0.13)}"/>`,
    items: [
      { ...g('star'), x: 26, y: 42, width: 16 },
      { ...g('red-heart'), x: 162, y: 56, width: 16 },
      { ...g('footprints'), x: 150, y: 150, width: 18 },
    ],
  },
  prescription_rect: ground(164, 130, '#eaf1ff', '#c3d5ff', 14, [
    { ...g('memo'), x: 138, y: 104, width: 34, opacity: 0.55 },
  ]),
  icon_water_bg: {
    width: 326,
    height: 110,
    back: '<clipPath id="a"><rect width="326" height="110" rx="14"/></clipPath><g clip-path="url(#a)"><rect width="326" height="110" fill="#e6f4fe"/><path fill="#bfe2fb" d="M0 62c54-22 108-22 163 0s109 22 163 0v48H0z"/><path fill="#96cff7" d="M0 82c54 18 108 18 163 0s109-18 163 0v28H0z"/></g>',
    items: [],
  },
  dummy: ground(390, 270, '#eaf6df', '#c5e5a5', 0, [
    { ...g('green-salad'), x: 195, y: 150, width: 150 },
    { ...g('carrot'), x: 72, y: 186, width: 64 },
    { ...g('tomato'), x: 318, y: 196, width: 58 },
    { ...g('avocado'), x: 300, y: 84, width: 52 },
    { ...g('broccoli'), x: 86, y: 90, width: 54 },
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
  notificationDefault: { ...g('bell'), size: 0.6, on: tint(brand, 0.14), shape: 'full' },
  askWfdBackground: ground(390, 844, '#faf9ff', '#e7e3ff'),
  askWfdWithText: {
    width: 120,
    height: 52,
    back: `<rect width="120" height="52" fill="${brand}"/><path fill="#fff" transform="translate(56 10) scale(.76)" d="${words.ask.path}"/>`,
    items: [{ ...assistant, on: '#6a5de6', x: 26, y: 26, width: 40 }],
  },
  betaIcon: {
    width: 46,
    height: 23,
    back: `<rect width="46" height="23" rx="11.5" fill="${tint(brand, 0.16)}"/>`,
    items: [{ text: 'BETA', color: brand, x: 23, y: 11.5, width: 38 }],
  },
  reorder_info: {
    width: 264,
    height: 190,
    back: row(8, '#6ad482') + row(132, '#f3c469') + row(66, '#7a97e0', 32, true),
    items: [{ ...g('backhand-index-pointing-up-medium-light'), x: 232, y: 112, width: 42 }],
  },
  temp_bg: { width: 70, height: 460, back: thermometer(), items: [] },
};
