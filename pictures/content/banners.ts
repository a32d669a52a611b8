/*
 * Turns short records of wording, colours and pictures into the SVG text of banners, and draws the
 * backdrop of the home screen. The shape named in a record picks a drawer with fixed measures;
 * most shapes wrap the wording, fit a group of pictures beside or above it, and join ground,
 * pictures and words in that order, since later SVG elements cover earlier ones. The tables hold
 * plain data, and nothing is drawn until `drawBanner` gets a record. Each row of words passes
 * through the translation set by `translated`, so that has to be in force while the drawing runs.
 */
import { baby, bird, diaper, packs, things } from '../art';
import type { Recipe } from '../compose';
import { glyph as g, own } from '../recipes';
import { box, circle, INK, type Letters, line, picture, subject, token, widthOf, wrap } from './drawing';

/**
 * `ground` fills the whole picture, `over` tints the discs on it, and `deep` fills the button. The
 * discs are painted at opacities from 0.35 to 0.75, so `over` looks paler than its value. `deep`
 * carries a white label and has to stay dark enough to read it.
 */
export const TONES = {
  peach: { ground: '#ffe9dc', over: '#ffcdb6', deep: '#a4452a' },
  lilac: { ground: '#ebe7ff', over: '#cfc6ff', deep: '#5143d9' },
  mint: { ground: '#dcf4ea', over: '#b0e3cd', deep: '#1f6b54' },
  sky: { ground: '#dfefff', over: '#b4d8fa', deep: '#1d5f8a' },
  sun: { ground: '#fff1c9', over: '#ffdc8c', deep: '#80540a' },
  rose: { ground: '#ffe3eb', over: '#ffbfd2', deep: '#97335f' },
} as const;
/**
 * Taken from the keys above, so a new tone can be used in a banner as soon as it has its three
 * colours.
 */
type Tone = keyof typeof TONES;

/**
 * Plain data for one picture. Wording is drawn as outlines of glyphs and never written into the
 * SVG as text, so characters such as `&` need no escaping.
 */
export interface Banner {
  /**
   * Required even for the `icon` shape, which draws no words.
   */
  title: string;
  text?: string;
  /** What a press does, on something that looks like a button. */
  button?: string;
  tone: Tone;
  main: Recipe;
  /**
   * At most four, in the order of the places in `group`; a fifth would find no place and throw
   * while drawing.
   */
  others?: Recipe[];
  /**
   * Without it the banner is drawn as `wide`. The names come from the keys of `SHAPES`, so shape
   * and drawer can't drift apart.
   */
  shape?: keyof typeof SHAPES;
}

/** Title, text and button, one below the other. */
function wording({ title, text, button, tone }: Banner, width: number, size: number) {
  const heading: Letters = { size, weight: 'semibold', color: INK };
  // Six tenths of the title, but never under 11.5 points: a title of 21 gives 12.6, while one of
  // 18 would give 10.8 and is raised to 11.5.
  const body: Letters = { size: Math.max(size * 0.6, 11.5), color: '#55565e' };
  // Each row keeps its own letters and step, so title and text can run through one loop. The first
  // row of the text steps 1.5 times its size instead of 1.3, which sets it apart from the title.
  // The rows are cut here and translated later in `line`, so a changed width or size also changes
  // the strings that a translation is asked for.
  const rows = [
    ...wrap(title, width, heading).map((row) => ({ row, letters: heading, height: size * 1.14 })),
    ...(text ? wrap(text, width, body) : []).map((row, at) => ({
      row,
      letters: body,
      height: body.size * (at ? 1.3 : 1.5),
    })),
  ];
  const pill = { height: size * 1.3, gap: size * 0.5 };
  // Known before anything is drawn, because the callers place the block by it. At size 21, one row
  // of title, one of text and a button make 23.94 + 18.9 + 27.3 + 10.5 = 80.64.
  const height = rows.reduce((sum, row) => sum + row.height, 0) + (button ? pill.height + pill.gap : 0);
  // Draws the block with its upper edge at `top`. `x` is the left edge, or the centre when `align`
  // is `middle`.
  const at = (x: number, top: number, align: Letters['align'] = 'left') => {
    // `y` is a baseline, not an edge. Raising it by 0.18 of the size puts the first title row at
    // 0.96 of the size below `top`, which leaves room for letters that reach below the line.
    let y = top - size * 0.18;
    const lines = rows.map(({ row, letters, height: step }) => {
      // Stepped before drawing, since `line` stands its letters on `y`. After the last row `y`
      // holds the last baseline, from which the button is placed, so the rows must be drawn first.
      y += step;
      return line(row, x, y, { ...letters, align });
    });
    if (!button) return lines.join('');
    const label: Letters = { size: size * 0.58, weight: 'semibold', color: '#fff' };
    // The label plus 0.6 of the title size at either end: 12.6 points each at size 21.
    const across = widthOf(button, label) + size * 1.2;
    const left = align === 'middle' ? x - across / 2 : x;
    // Adds back the 0.18 taken off at the start, so that the pill ends exactly at `top` plus
    // `height`. Change both together, or centred wording will sit too high or too low.
    const above = y + size * 0.18 + pill.gap;
    // The baseline lies at about two thirds of the pill, which makes the letters look centred in
    // it.
    const middle = line(button, left + across / 2, above + pill.height * 0.66, { ...label, align: 'middle' });
    // The pill comes before its label, or it would cover it. Half its height as the radius gives
    // fully round ends.
    return lines.join('') + box(left, above, across, pill.height, TONES[tone].deep, pill.height / 2) + middle;
  };
  return { height, at };
}

/** A subject on a soft disc, smaller ones floating around it. */
function group({ main, others = [], tone }: Banner, x: number, y: number, size: number) {
  // Offset to the right, offset downwards and width, all as shares of `size`. With a size of 93
  // the first one is centred 57.66 to the left and 37.2 up, on a disc 33.48 wide.
  const places = [
    [-0.62, -0.4, 0.36],
    [0.56, -0.5, 0.32],
    [0.6, 0.42, 0.38],
    [-0.54, 0.5, 0.32],
  ] as const;
  const floating = others.map((other, at) => {
    const [dx, dy, share] = places[at]!;
    return token(other, x + dx * size, y + dy * size, size * share);
  });
  // From back to front: the wide pale disc, the denser one, the main subject, then the small ones.
  // `circle` takes a radius but `subject` a full width, so the same 0.86 makes the outer disc
  // twice as wide as the subject.
  return (
    circle(x, y, size * 0.86, TONES[tone].over, 0.4) +
    circle(x, y, size * 0.62, TONES[tone].over, 0.75) +
    subject(main, x, y, size * 0.86) +
    floating.join('')
  );
}

/**
 * The disc has its centre below the lower edge, near the left corner; `picture` clips away what
 * lies outside.
 */
const ground = ({ tone }: Banner, width: number, height: number) =>
  box(0, 0, width, height, TONES[tone].ground) +
  circle(width * 0.02, height * 1.05, height * 0.34, TONES[tone].over, 0.35);

/**
 * Words at the left, pictures at the right. Takes the measures once and returns the drawer for any
 * banner of that shape.
 */
const besides = (width: number, height: number, size: number) => (banner: Banner) => {
  // The unit of the group, not its full width: the outer disc has a radius of 0.86 of it. In a
  // banner of 358 by 150 it is 93, so the disc begins at about 187, while the words run from 18 to
  // at most 180 as wrapped.
  const across = height * 0.62;
  const words = wording(banner, width - across * 2 - 10, size);
  const body = group(banner, width - across * 0.98, height / 2, across);
  return picture(width, height, ground(banner, width, height) + body + words.at(18, (height - words.height) / 2), 20);
};
/** `foot` is left free for a button of the app. */
const above =
  (width: number, height: number, size: number, share: number, r: number, foot = 0) =>
  (banner: Banner) => {
    const words = wording(banner, width - size * 1.4, size);
    // What the words leave free above them. They start at `room`, so 0.9 of the size plus `foot`
    // stays empty below. Longer wording therefore makes this smaller, and the pictures with it.
    const room = height - words.height - size * 0.9 - foot;
    // The smaller side sets the size, so a tall page isn't filled by a huge group: with 390 across
    // and more than that in height, a share of 0.5 gives 195.
    const body = group(banner, width / 2, room / 2 + size * 0.2, Math.min(width, room) * share);
    return picture(width, height, ground(banner, width, height) + body + words.at(width / 2, room, 'middle'), r);
  };

/** Without words: they stand beside it. */
const icon = ({ tone, main }: Banner) =>
  picture(76, 76, box(0, 0, 76, 76, TONES[tone].ground) + subject(main, 38, 38, 46), 20);

/**
 * Measures are width, height and title size; `above` adds the share of the pictures, the corner
 * radius and the free foot. `satisfies` checks the drawers yet keeps the exact keys, on which
 * `shape` in `Banner` rests. The drawers are made while the module loads, so `besides`, `above`
 * and `icon` have to be defined before this.
 */
const SHAPES = {
  wide: besides(358, 150, 21),
  slim: besides(358, 112, 18),
  half: above(175, 150, 16, 0.74, 18),
  tile: above(115, 128, 13.5, 0.66, 16),
  card: above(164, 219, 17, 0.68, 18),
  page: above(390, 844, 32, 0.5, 0, 96),
  closing: above(358, 250, 21, 0.62, 20),
  icon,
} satisfies Record<string, (banner: Banner) => string>;
export const drawBanner = (banner: Banner) => SHAPES[banner.shape ?? 'wide'](banner);

/**
 * This recipe and the two below are used by several entries, so a change to one shows in all of
 * them.
 */
const kivo = own(things.bubble('#5143d9'), { badge: g('sparkles') });
const doctor = g('woman-health-worker-medium-light');
const capsule = own(packs.capsule());

/**
 * Entries without a `shape` are wide, and those without a `button` simply get a shorter block of
 * words, which is centred again.
 */
export const banners: Record<string, Banner> = {
  'see-all-trends-banner': {
    title: 'See the whole picture',
    text: 'Feeds, sleep and growth, week by week',
    button: 'See all trends',
    tone: 'lilac',
    main: g('bar-chart'),
    others: [g('baby-bottle'), g('sleeping-face'), g('chart-increasing')],
  },
  'no-medicines-banner': {
    title: 'Never wonder about a dose',
    text: 'Everyone who cares for your baby sees it',
    button: 'Add a medicine',
    tone: 'mint',
    main: own(packs.bottle('#42b8a0')),
    others: [capsule, g('alarm-clock')],
  },
  'no-vaccinations-banner': {
    title: 'Every vaccine on time',
    text: 'Tell us where you live and see the schedule',
    button: 'Choose your country',
    tone: 'sky',
    main: g('syringe'),
    others: [g('globe-showing-asia-australia'), g('shield'), g('spiral-calendar')],
  },
  'diet-recipes-cta-banner': { title: 'Diet & recipes', tone: 'sun', main: g('pot-of-food'), shape: 'tile' },
  'ask-an-expert-cta-banner': { title: 'Ask an expert', tone: 'sky', main: doctor, shape: 'tile' },
  'documents-cta-banner': { title: 'Documents', tone: 'peach', main: g('file-folder'), shape: 'tile' },
  'routine-cta-banner': {
    title: 'A day with a rhythm',
    text: 'Plan meals, naps and play once',
    button: 'Plan the day',
    tone: 'sun',
    main: g('alarm-clock'),
    others: [g('bowl-with-spoon'), g('sleeping-face'), g('teddy-bear')],
  },
  'no-pending-milestone-banner': {
    title: 'All caught up!',
    text: 'Enjoy this moment. The next milestone comes by itself',
    tone: 'sun',
    main: g('trophy'),
    others: [g('sparkles'), g('party-popper'), g('star')],
  },
  'buy-medicine-cta-banner': {
    title: 'Running low?',
    text: 'Look for this medicine online',
    tone: 'mint',
    main: g('shopping-bags'),
    others: [capsule],
    shape: 'slim',
  },
  'medicine-info': {
    title: 'Questions?',
    text: 'Ask a doctor about this medicine',
    tone: 'sky',
    main: doctor,
    shape: 'card',
  },
  'ask-an-expert-empty-view': {
    title: 'A doctor is one message away',
    text: 'Your questions and their answers stay here',
    tone: 'sky',
    main: doctor,
    others: [g('stethoscope'), own(things.bubble('#4ba3bf')), g('red-heart')],
  },
  'no-documents-banner': {
    title: 'No papers yet',
    text: 'Keep reports and prescriptions at hand',
    tone: 'peach',
    main: g('file-folder'),
    others: [g('page-facing-up'), g('camera')],
  },
  'ai-assistant-launching-soon': {
    title: 'Meet Kivo',
    text: 'Your calm companion for all the small questions, day and night',
    tone: 'lilac',
    main: kivo,
    others: [g('crescent-moon'), g('baby-bottle'), g('thermometer'), g('teddy-bear')],
    shape: 'page',
  },

  'choose-activities': {
    title: 'Track what matters to you',
    text: 'Hide the rest, add your own',
    button: 'Choose',
    tone: 'lilac',
    main: g('clipboard'),
    others: [g('baby-bottle'), g('bathtub'), g('open-book')],
  },
  start_tracking: {
    title: 'Log the first moment',
    text: 'A feed, a nap, a fresh diaper',
    button: 'Start now',
    tone: 'peach',
    main: g('baby-bottle'),
    others: [g('sleeping-face'), g('droplet')],
  },
  'invite-family': {
    title: 'Care together',
    text: 'Everybody sees the latest feed',
    button: 'Invite family',
    tone: 'rose',
    main: own(things.heads('woman-medium', 'man-medium-light', 'baby-medium')),
    others: [g('red-heart')],
  },
  'season-memories': {
    title: 'Today in a photo',
    tone: 'rose',
    main: g('camera'),
    others: [g('red-heart')],
    shape: 'half',
  },
  'season-milestones': {
    title: 'Something new?',
    tone: 'sun',
    main: g('party-popper'),
    others: [g('star')],
    shape: 'half',
  },

  'feeding-solids': {
    title: 'First solids?',
    text: 'From about six months on: note what tasted good',
    button: 'Log a meal',
    tone: 'mint',
    main: g('bowl-with-spoon'),
    others: [g('banana'), g('carrot'), g('broccoli')],
  },
  'pumping-stash': {
    title: 'Know your stash',
    text: 'Label a bottle and say where it is kept',
    tone: 'rose',
    main: own(things.pump()),
    others: [g('ice'), g('baby-bottle')],
  },
  'sleep-routine': {
    title: 'Same time, same place',
    text: 'Bath, story, bed: small routines help babies sleep',
    button: 'Plan a routine',
    tone: 'lilac',
    main: g('crescent-moon'),
    others: [g('bathtub'), g('open-book'), g('star')],
  },
  'diaper-doctor': {
    title: 'Not the usual colour?',
    text: 'A doctor can take a look at your photo',
    button: 'Ask an expert',
    tone: 'sun',
    main: own(diaper()),
    others: [g('magnifying-glass-tilted-left'), g('stethoscope')],
  },
  'other-stories': {
    title: 'Ten minutes, one story',
    text: 'Voices and pictures help words to grow',
    button: 'Log story time',
    tone: 'rose',
    main: g('open-book'),
    others: [g('teddy-bear'), own(things.blocks())],
  },
  'growth-check': {
    title: 'Growing every day',
    text: 'Once a month is enough for a good curve',
    button: 'Add a measurement',
    tone: 'sky',
    main: own(things.scale()),
    others: [g('straight-ruler'), g('chart-increasing')],
  },
  'teething-help': {
    title: 'Sore little gums?',
    text: 'Something cool to chew on often helps',
    tone: 'mint',
    main: g('tooth'),
    others: [g('ice'), own(things.rattle())],
  },
  'temperature-help': {
    title: 'Worried about a fever?',
    text: 'Ask a doctor, at any hour',
    button: 'Ask an expert',
    tone: 'rose',
    main: g('thermometer'),
    others: [doctor, g('glass-of-milk')],
  },
  'symptoms-notes': {
    title: 'Ready for the doctor',
    text: 'Notes and photos answer the first questions',
    tone: 'sky',
    main: g('face-with-thermometer'),
    others: [g('memo'), g('camera')],
  },
  'medicine-prescription': {
    title: 'Keep the prescription',
    text: 'A photo is enough, and it is always with you',
    button: 'Add a document',
    tone: 'mint',
    main: g('page-facing-up'),
    others: [capsule, g('camera')],
  },
  'vaccination-documents': {
    title: 'Certificate at hand?',
    text: 'Keep a photo of it for school and travel',
    button: 'Add a document',
    tone: 'sky',
    main: g('clipboard', { badge: g('check-mark-button') }),
    others: [g('syringe'), g('airplane')],
  },
  'memories-first': {
    title: 'One photo a month',
    text: 'A whole year in twelve pictures',
    button: 'Add a memory',
    tone: 'rose',
    main: g('framed-picture'),
    others: [g('camera'), g('red-heart')],
  },
  'milestone-photos': {
    title: 'First steps happen once',
    text: 'Catch them with a photo',
    tone: 'peach',
    main: own(baby('walks', '#7a97e0')),
    others: [g('camera'), g('sparkles')],
  },
  'calendar-appointment': {
    title: 'When is the next check-up?',
    text: 'Add it, and the whole family sees it',
    tone: 'sky',
    main: g('spiral-calendar'),
    others: [g('stethoscope'), g('bell')],
  },
  'appointment-questions': {
    title: 'Three questions for the doctor',
    text: 'Write them down before you go',
    tone: 'mint',
    main: g('memo'),
    others: [g('stethoscope'), g('light-bulb')],
  },
  'analytics-growth': {
    title: 'Small days, clear patterns',
    text: 'Compare this week with the last one',
    tone: 'lilac',
    main: own(things.pie()),
    others: [g('bar-chart'), g('sleeping-face')],
  },
  'community-welcome': {
    title: 'You are not alone',
    text: 'Parents share what helped them',
    tone: 'peach',
    main: own(things.heads('woman-medium-dark', 'man-light', 'woman-light')),
    others: [g('red-heart'), own(things.bubble('#f0a073'))],
  },
  'guide-welcome': {
    title: 'Month by month',
    text: 'What your baby learns, and how you can help',
    tone: 'mint',
    main: g('footprints'),
    others: [g('seedling'), g('star')],
  },
  'expert-welcome': {
    title: 'Real doctors, kind answers',
    text: 'Write a question and add a photo',
    tone: 'sky',
    main: doctor,
    others: [g('stethoscope'), g('camera')],
  },
  'recipes-welcome': {
    title: 'Ready in 20 minutes',
    text: 'Soft, simple meals that the whole family likes',
    tone: 'sun',
    main: g('pot-of-food'),
    others: [g('carrot'), g('tomato'), g('broccoli')],
  },
  'names-welcome': {
    title: 'Find the one name',
    text: 'Hundreds of names with their meaning',
    tone: 'rose',
    main: own(things.genders()),
    others: [g('sparkles'), g('red-heart')],
  },
  'diet-water': {
    title: 'A sip with every meal',
    text: 'From six months on, water is a good friend',
    tone: 'sky',
    main: own(things.glass(true)),
    others: [g('droplet'), g('bowl-with-spoon')],
  },
  refer_a_friend: {
    title: 'Know other new parents?',
    text: 'Share Wrenfold with them',
    tone: 'rose',
    main: g('love-letter'),
    others: [g('red-heart')],
    shape: 'slim',
  },
};

/** What the pages of the home screen and of the experts show. */
export const pages: Record<string, Banner> = {
  'more-emergency': { title: 'Ready for emergencies', tone: 'rose', main: own(packs.kit()), shape: 'icon' },
  'more-guide': {
    title: 'Month by month',
    text: 'What your baby learns now, and what comes next',
    button: 'Open the guide',
    tone: 'mint',
    main: g('footprints'),
    others: [g('seedling'), g('star'), own(things.blocks())],
  },
  'more-names': {
    title: 'Baby names',
    tone: 'rose',
    main: own(things.genders()),
    others: [g('red-heart')],
    shape: 'half',
  },
  'more-meals': { title: 'First meals', tone: 'sun', main: g('bowl-with-spoon'), others: [g('carrot')], shape: 'half' },
  'more-allergies': { title: 'Allergies', tone: 'peach', main: g('peanuts'), shape: 'half' },
  'more-conditions': { title: 'Conditions', tone: 'mint', main: g('stethoscope'), shape: 'half' },
  'more-closing': {
    title: 'You are doing great',
    text: 'One feed, one nap, one smile at a time',
    tone: 'lilac',
    main: own(things.heads('woman-medium', 'man-medium-light', 'baby-medium')),
    others: [g('red-heart'), g('star'), g('crescent-moon'), g('sparkles')],
    shape: 'closing',
  },
  'expert-photo': { title: 'Add a photo', tone: 'rose', main: g('camera'), shape: 'icon' },
  'expert-documents': { title: 'Reports at hand', tone: 'peach', main: g('page-facing-up'), shape: 'icon' },
  'expert-kivo': { title: 'Ask Kivo first', tone: 'lilac', main: kivo, shape: 'icon' },
};

/** Stands behind the top of the home screen and ends in the colour of the page. */
export function homeHeader(height: number) {
  // Has no colour behind it, so `draw` lets it take the full square instead of 0.62 of it.
  const wren = { art: bird('#ffffff', '#ded9ff', '#c3bbff') };
  // Runs from top to bottom and is measured in shares of the filled box, so it stretches with
  // `height`: at 300 the middle colour is reached at 186. Its `id` has to match the `url(#fade)`
  // of the box below.
  const fade = `<linearGradient id="fade" x2="0" y2="1"><stop stop-color="#e3deff"/><stop offset=".62" stop-color="#f3efff"/><stop offset="1" stop-color="#fbfbfb"/></linearGradient>`;
  // The width is fixed, and discs and bird keep their distance from the top; a greater height just
  // adds more of the fade below. The opacity stands on the group, so the bird fades as a whole and
  // its overlapping parts don't show through each other.
  return picture(
    390,
    height,
    `${fade}${box(0, 0, 390, height, 'url(#fade)')}${circle(352, 26, 92, '#fff', 0.35)}${circle(20, 128, 70, '#fff', 0.28)}<g opacity=".55">${subject(wren, 226, 46, 74)}</g>`,
  );
}
