import { colors } from '../../src/foundation/palette';
import { brand, ink } from '../art';
import { disc, glyph, line, own, solid, type Table, tint } from '../recipes';

const white = '#ffffff';
const quiet = '#74717d';
const red = colors.red2;
const green = colors.green6;

/** Three bars, so many of them full: how hard something is. */
const level = (full: number, color: string) =>
  own(
    [0, 1, 2]
      .map((at) => {
        const height = 10 + at * 7;
        const fill = at < full ? color : tint(color, 0.3);
        return `<rect x="${4 + at * 9}" y="${28 - height}" width="6" height="${height}" rx="2" fill="${fill}"/>`;
      })
      .join(''),
  );

/** Arrows, crosses, ticks, plus and minus, menus: thin lines in the colour that the key names. */
export const controls: Table = {
  // Back, on and around
  Back: line('chevron-left'),
  chevron_right: line('chevron-right', quiet),
  ArrowRight: 'chevron_right',
  next_intro: { line: 'arrow-right', color: white, on: brand, shape: 'round', size: 0.42 },

  // Closing and taking away
  cross_icon: line('x'),
  close: 'cross_icon',
  delete: line('trash-2', red),

  // Plus and minus
  add: { ...line('plus', brand, { size: 0.55 }), on: tint(brand, 0.12) },

  // Ticks, boxes and rings
  check: line('circle-check', green),
  tick_star: { line: 'badge-check', color: white, fill: green },
  crossStar: { line: 'badge-x', color: white, fill: red },
  escalationStar: { line: 'badge-alert', color: white, fill: '#e08600' },

  // Information and alerts

  // Menus, search and filters
  dots: line('ellipsis-vertical'),
  search: line('search', quiet),
  filter: line('sliders-horizontal'),

  // Editing, sharing, sending
  editIcon: line('pencil'),
  edit: 'editIcon',
  share: line('share-2', brand),
  send: line('send', white),
  upload: line('upload', brand),

  // Hearts, thumbs and bookmarks
  heartWithRedBg: { ...solid('heart', white), on: '#ea4b63', shape: 'round', size: 0.52 },

  // Locks and eyes
  lock: line('lock'),
  unlock: line('lock-open'),

  // Playing
  next: { line: 'skip-forward', color: ink, fill: ink },
  random: line('repeat'),
  shuffle: line('shuffle'),
};

const tab = (name: string, icon: string): Table => ({
  [name]: line(icon, quiet),
  [`${name}Selected`]: { line: icon, color: brand, fill: tint(brand, 0.22) },
});

export const tabs: Table = {
  ...tab('home', 'house'),
  ...tab('milestone', 'flag'),
  ...tab('vaccine', 'syringe'),
  ...tab('user', 'user-round'),
  ...tab('memories', 'image'),
  ...tab('diet', 'salad'),
  ...tab('more', 'layout-grid'),
  activity: line('clock', ink),
};

export const reactions: Table = {
  like: glyph('thumbs-up'),
  love: glyph('red-heart'),
  haha: glyph('face-with-tears-of-joy'),
  wow: glyph('astonished-face'),
  sad: glyph('crying-face'),
  angry: glyph('pouting-face'),
};

const brandMark = (name: string, color: string) => ({
  line: name,
  color: white,
  on: color,
  shape: 'round' as const,
  size: 0.56,
});

/** Rows of menus. */
export const options: Table = {
  report: line('flag'),
  'logo-facebook': { ...solid('facebook', white), on: '#1877f2', shape: 'round', size: 0.56 },
  'logo-instagram': brandMark('instagram', '#d6317a'),
  'logo-twitter': { ...solid('twitter', white), on: '#1d9bf0', shape: 'round', size: 0.56 },
  'logo-whatsapp': {
    ...brandMark('message-circle', '#1fae57'),
    size: 0.64,
    over: { ...solid('phone', white), size: 0.27 },
  },
  documents: line('folder'),
  clock: line('clock', quiet),
  timer: line('timer', brand),
  calendar: line('calendar', brand),
  custom_calender: disc({ ...line('calendar-days', brand), size: 0.56 }, brand),
  location: line('map-pin', brand),
  phone: line('phone', brand),
  call: 'phone',
  mail: line('mail', brand),
  email: 'mail',
  camera: line('camera', brand),
  takePhoto: 'camera',
  file: line('file', brand),
  pushNotification: line('bell-ring', brand),
  ic_bulb: line('lightbulb', brand),
  contactFeedback: line('headset', brand),
  suggestFeature: 'ic_bulb',
  shareFeedback: line('message-square-heart', brand),
  allergies: line('wheat-off', brand),
  emergencyContact: line('siren', brand),
  height: line('ruler-dimension-line', brand),
  weight: line('weight', brand),
  users: line('users-round', quiet),
  easy: level(1, green),
  medium: level(2, '#c98a00'),
  hard: level(3, '#d9483b'),
  basket: line('shopping-basket', quiet),
  iconInsight: line('chart-pie', brand),
  chefHat: line('chef-hat', brand),
  save_meal: line('bookmark', brand),
};
