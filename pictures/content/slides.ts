/*
 * Draws the tall slides that introduce the parts of the app, filled with sample records. Small
 * builders turn the sample data into views, each a height and a function that paints from a given
 * top, and a table gives every page a colour, three floating things and its views. For one slide,
 * drawSlide centres a view by its height and then calls its paint function. Nothing is painted
 * while the table is built: the texts reach line only at drawing time, so main.ts can draw the
 * same slide again inside translated for Hindi.
 */
import type { Introduced } from '../../contract/codes';
import { colors } from '../../src/foundation/palette';
import { baby, diaper, packs, things } from '../art';
import type { Recipe } from '../compose';
import { glyph as g, own, tint } from '../recipes';
import { badge, box, card, circle, line, picture, subject, token } from './drawing';

/** Slides show the app as it will look with a family's own records. The words of a slide come from its page. */

const QUIET = '#74757d';
/**
 * The outline of the ground in drawSlide repeats this 390 as a plain number, so the two have to
 * change together.
 */
const WIDTH = 390;
const HEIGHT = 776;
/**
 * Margin on both sides of a card. It leaves 300 for ROOM, so cards run from x 45 to 345.
 */
const LEFT = 45;
const ROOM = WIDTH - 2 * LEFT;
const MIDDLE = WIDTH / 2;

/** What a slide shows, drawn from `top` down in the colour of its activity. */
type View = { height: number; at: (top: number, color: string) => string };
/**
 * The last value is either true or left out; a row without it gets no tick.
 */
type Row = [subject: Recipe, title: string, value: string, isDone?: true];

/**
 * The tick is laid out from the centre of the disc: it starts 5 to the left, dips by 3.8 and ends
 * 5 to the right and 3.5 above the centre.
 */
const done = (x: number, y: number, color: string) =>
  `${circle(x, y, 11, color)}<path d="M${x - 5} ${y}l3.5 3.8 6.5-7.3" fill="none" stroke="#fff" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Records or plans, one below the other. */
const rows = (title: string, ...list: Row[]): View => ({
  height: 62 + list.length * 64,
  // The card repeats the formula of height, and both have to change together: drawSlide places the
  // view and the floating things by height, while the card is painted from its own number. Three
  // rows give 62 + 3 * 64 = 254.
  at: (top, color) =>
    card(LEFT, top, ROOM, 62 + list.length * 64) +
    line(title, LEFT + 20, top + 36, { size: 17, weight: 'semibold' }) +
    list
      .map(([thing, name, value, isDone], at) => {
        // Centre of the row. Three rows lie 84, 148 and 212 below top, which leaves 42 between the
        // last centre and the end of the card.
        const y = top + 84 + at * 64;
        return (
          badge(thing, LEFT + 42, y, 44, color) +
          line(name, LEFT + 78, y - 3, { size: 15, weight: 'medium' }) +
          line(value, LEFT + 78, y + 16, { size: 12.5, color: QUIET }) +
          (isDone ? done(LEFT + ROOM - 30, y, color) : '')
        );
      })
      .join(''),
});

/** Things to choose from, the first one chosen. */
const choices = (title: string, ...list: [Recipe, string][]): View => ({
  height: 70 + Math.ceil(list.length / 2) * 122,
  // An odd count is rounded up to a full line of tiles, so three things take as much height as
  // four: 70 + 2 * 122 = 314.
  at: (top, color) =>
    card(LEFT, top, ROOM, 70 + Math.ceil(list.length / 2) * 122) +
    line(title, LEFT + 20, top + 38, { size: 17, weight: 'semibold' }) +
    list
      .map(([thing, name], at) => {
        // Tiles run left to right, then down. Index 0 lies at x 63, index 1 at 199, and index 2 is
        // back at 63, 122 lower. With tiles 128 wide this leaves 8 between the columns and 18 to
        // either edge of the card.
        const [x, y] = [LEFT + 18 + (at % 2) * 136, top + 58 + Math.floor(at / 2) * 122];
        // Index 0 is falsy, so just the first tile gets the frame and, below, the stronger tint.
        // The frame is inset by 1 and its corners are rounded by 17 against the tile's 18, which
        // keeps the stroke along the edge.
        const frame = at
          ? ''
          : `<rect x="${x + 1}" y="${y + 1}" width="126" height="108" rx="17" fill="none" stroke="${color}" stroke-width="2.4"/>`;
        return (
          box(x, y, 128, 110, tint(color, at ? 0.1 : 0.24), 18) +
          frame +
          subject(thing, x + 64, y + 44, 48) +
          line(name, x + 64, y + 92, { size: 13.5, weight: 'medium', align: 'middle' })
        );
      })
      .join(''),
});

/** A running timer. */
const timer = (time: string, label: string, thing: Recipe): View => ({
  height: 320,
  // All rings share the centre at top + 160, half of the height; the card becomes a disc because
  // its corner radius is half its side. The arc starts at twelve o'clock and runs clockwise to 91
  // left of the centre and 30 above it, about 288 of 360 degrees. It is fixed, so it shows four
  // fifths of a turn whatever time is written inside.
  at: (top, color) =>
    circle(MIDDLE, top + 160, 156, color, 0.14) +
    circle(MIDDLE, top + 160, 132, color, 0.2) +
    card(MIDDLE - 106, top + 54, 212, 212, 106) +
    `<circle cx="${MIDDLE}" cy="${top + 160}" r="96" fill="none" stroke="${tint(color, 0.25)}" stroke-width="9"/><path d="M${MIDDLE} ${top + 64}a96 96 0 1 1-91 66" fill="none" stroke="${color}" stroke-width="9" stroke-linecap="round"/>` +
    subject(thing, MIDDLE, top + 120, 50) +
    line(time, MIDDLE, top + 184, { size: 34, weight: 'semibold', align: 'middle' }) +
    line(label, MIDDLE, top + 206, { size: 13.5, color: QUIET, align: 'middle' }),
});

/**
 * Labels are taken by position, so the first share given to week belongs to Monday.
 */
const WEEK = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
/** A week in columns. */
const week = (title: string, value: string, ...days: number[]): View => ({
  height: 290,
  at: (top, color) =>
    card(LEFT, top, ROOM, 290) +
    line(title, LEFT + 20, top + 36, { size: 14, color: QUIET }) +
    line(value, LEFT + 20, top + 66, { size: 25, weight: 'semibold' }) +
    days
      .map((share, at) => {
        // Seven columns, 24 wide, run from x 69 to 318. An eighth would end at 355.5, past the
        // card's edge at 345, and would have no label either.
        const x = LEFT + 24 + at * 37.5;
        // The last share stands out in the full colour; with seven shares that is Sunday.
        const full = at === days.length - 1;
        // A share is a fraction of the 152 points of the pale track, and the bar grows upwards
        // from its foot at top + 244. A share of 0.5 is 76 high and starts at top + 168; one above
        // 1 would rise out of the track.
        return (
          box(x, top + 92, 24, 152, tint(color, 0.12), 8) +
          box(x, top + 244 - share * 152, 24, share * 152, full ? color : tint(color, 0.55), 8) +
          line(WEEK[at]!, x + 12, top + 268, { size: 12, color: QUIET, align: 'middle' })
        );
      })
      .join(''),
});

/**
 * Joins points with cubic curves. Both control points lie halfway between two neighbours, the
 * first at the old height and the second at the new one, so the line is level at each point and
 * doesn't swing beyond the values. The points 0, 10 and 20, 30 give "M0 10C10 10 10 30 20 30". No
 * points give an empty string.
 */
const path = (points: [number, number][]) =>
  points
    .map(([x, y], at) => {
      // The first point has no neighbour before it and falls back on itself, just so that the
      // destructuring works; only its move command is written.
      const [left, before] = points[at - 1] ?? [x, y];
      const half = (left + x) / 2;
      return at ? `C${half} ${before} ${half} ${y} ${x} ${y}` : `M${x} ${y}`;
    })
    .join('');

/** Measured values on a curve; `band` shows where most babies are. */
const curve = (title: string, value: string, values: number[], band?: 'band'): View => ({
  height: 290,
  at(top, color) {
    // Spreads the values over 244 points, with the first and last on the ends: six values stand
    // 48.8 apart. At least two are needed, because one alone divides by zero and its x becomes
    // NaN.
    const step = (ROOM - 56) / (values.length - 1);
    // Since y grows downwards, share 0 lies at top + 258 and share 1 at top + 98. Values and band
    // limits both go through here and so stay on one scale.
    const at = (share: number, index: number): [number, number] => [LEFT + 28 + index * step, top + 258 - share * 160];
    const points = values.map(at);
    // The limits are the curve itself moved by 12.8 and 25.6 points up and down, so the values lie
    // in the middle of the band by construction. They are worked out in either case, but drawn
    // only when band is given.
    const limits = [0.16, 0.08, -0.08, -0.16].map((offset) => values.map((share, index) => at(share + offset, index)));
    // The points come last so that they cover the curve. Each is a coloured disc on a larger white
    // one, which leaves a white rim of 2.
    return (
      card(LEFT, top, ROOM, 290) +
      line(title, LEFT + 20, top + 36, { size: 14, color: QUIET }) +
      line(value, LEFT + 20, top + 66, { size: 25, weight: 'semibold' }) +
      (band ? limits : [])
        .map((limit) => `<path d="${path(limit)}" fill="none" stroke="${tint(color, 0.35)}" stroke-width="2"/>`)
        .join('') +
      `<path d="${path(points)}" fill="none" stroke="${color}" stroke-width="4" stroke-linecap="round"/>` +
      points.map(([x, y]) => circle(x, y, 6.5, '#fff') + circle(x, y, 4.5, color)).join('')
    );
  },
});

/** A conversation: the second message is the answer. */
const talk = (...messages: string[][]): View => ({
  height: messages.reduce((sum, lines) => sum + lines.length * 21 + 46, 0),
  at(top, color) {
    // Each message moves this position on, so the messages have to be laid out in order. It starts
    // anew on every call, which the second drawing for Hindi relies on.
    let y = top;
    return messages
      .map((lines, at) => {
        // The 30 here and the gap of 16 below make up the 46 in height, which therefore counts a
        // gap under the last bubble too. Messages of two and three lines give 88 + 109 = 197.
        const [height, isAnswer] = [lines.length * 21 + 30, at % 2 === 1];
        // Messages at even positions lie to the left, from x 46 to 304, and answers to the right,
        // from 66 to 344.
        const x = isAnswer ? 66 : 46;
        // Each string is set as a line of its own, so the breaks are made where the messages are
        // written. This has to run before y moves on, or the words would land below their bubble.
        const text = lines.map((words, index) =>
          line(words, x + 18, y + 30 + index * 21, { size: 15, color: isAnswer ? undefined : '#fff' }),
        );
        const bubble = isAnswer ? card(x, y, 278, height, 20) : box(x, y, 258, height, color, 20);
        y += height + 16;
        return bubble + text.join('');
      })
      .join('');
  },
});

/**
 * Seven upper teeth, then seven lower ones, each from left to right. The number is also the index
 * of the fill in jaws: 0 for a tooth still to come, 1 for a grown one, 2 for the newest.
 */
const TEETH = [0, 1, 1, 1, 1, 0, 0, 0, 0, 2, 1, 1, 0, 0];
/** Both jaws; grown teeth are white with a rim, the newest one is coloured. */
const jaws: View = {
  height: 320,
  at: (top, color) =>
    card(LEFT, top, ROOM, 320) +
    TEETH.map((state, at) => {
      const upper = at < 7;
      // Angle in radians from the middle of the jaw: 0 for the fourth tooth, 1.26 to either side
      // for the outermost.
      const turn = ((at % 7) - 3) * 0.42;
      const x = MIDDLE + Math.sin(turn) * 104;
      // The jaws are two arcs, held apart by 28 on either side of the middle. The middle teeth lie
      // at top + 48 and top + 272. The newest tooth, index 9, has the angle -0.42 and lands at
      // about x 152.6, top + 264.7.
      const y = top + 160 + (upper ? -1 : 1) * (28 + Math.cos(turn) * 84);
      const fill = [tint(color, 0.14), '#fff', color][state];
      // The factor 50 turns the angle into degrees of lean, 21 for an angle of 0.42. The sign
      // flips between the jaws, so that the teeth of both fan out from the middle.
      return `<rect x="${x - 16}" y="${y - 18}" width="32" height="36" rx="12" fill="${fill}" stroke="${state ? color : tint(color, 0.3)}" stroke-width="2.2" transform="rotate(${(upper ? 1 : -1) * turn * 50} ${x} ${y})"/>`;
    }).join('') +
    subject(g('sparkles'), MIDDLE + 2, top + 160, 52),
};

/** Photos with a white frame, a little askew. */
const photos = (...list: [Recipe, string][]): View => ({
  height: 320,
  at: (top, color) =>
    list
      .map(([thing, title], at) => {
        // There are places for two photos only, and the cast hides this from the type check: a
        // third would fail here when undefined is taken apart.
        const [x, y, turn] = [
          [72, 8, -7],
          [148, 74, 6],
        ][at] as [number, number, number];
        // Everything inside the group is measured from the corner of the frame, so top enters only
        // through the translation. The turn goes around 86, 110, close to the middle of the frame,
        // which tilts it in place. The second photo is painted over the first where they overlap.
        return `<g transform="translate(${x} ${top + y}) rotate(${turn} 86 110)">${card(0, 0, 172, 212, 10)}${box(12, 12, 148, 148, tint(color, at ? 0.4 : 0.25), 6)}${subject(thing, 86, 88, 104)}${line(title, 86, 192, { size: 15, weight: 'medium', align: 'middle' })}</g>`;
      })
      .join(''),
});

/** How much of each colour and texture tells. */
const shades = (title: string, ...list: [color: string, name: string][]): View => ({
  height: 70 + list.length * 54,
  // The colour of the slide is left out here, as each line brings its own. The card repeats the
  // formula of height; four shades give 286.
  at: (top) =>
    card(LEFT, top, ROOM, 70 + list.length * 54) +
    line(title, LEFT + 20, top + 38, { size: 17, weight: 'semibold' }) +
    list
      .map(([color, name], at) => {
        const y = top + 82 + at * 54;
        return circle(LEFT + 40, y, 18, color) + line(name, LEFT + 72, y + 5, { size: 15 });
      })
      .join(''),
});

interface Subject {
  /**
   * Used for the ground of the slide and handed to each of its views.
   */
  color: string;
  /** What floats around the views. */
  around: [Recipe, Recipe, Recipe];
  /**
   * Their order sets the file names: main.ts numbers them from 1, so feeding gets slides/feeding-1
   * to slides/feeding-3. Moving a view renames its picture.
   */
  views: View[];
}

/**
 * Recipes used in more than one place are built once here and shared.
 */
const doctor = g('woman-health-worker-medium-light');
const capsule = own(packs.capsule());
const cup = own(packs.bottle('#42b8a0'));

/** By the name of the page that introduces them. */
export const slides: Record<Introduced, Subject> = {
  feeding: {
    color: colors.parisGreen,
    around: [g('baby-bottle'), g('banana'), g('red-heart')],
    views: [
      rows(
        'Today',
        [g('breast-feeding-medium-light'), 'Nursing', 'Left 8 min · Right 6 min'],
        [g('baby-bottle'), 'Bottle', '120 ml of formula'],
        [g('bowl-with-spoon'), 'Solids', 'Banana, oats · Loved it'],
      ),
      timer('07:24', 'Left side', g('breast-feeding-medium-light')),
      week('Milk this week', '4.6 l', 0.62, 0.7, 0.58, 0.82, 0.74, 0.66, 0.9),
    ],
  },
  sleep: {
    color: colors.dusk,
    around: [g('crescent-moon'), g('star'), g('teddy-bear')],
    views: [
      timer('1:24:07', 'Fast asleep', g('sleeping-face')),
      week('Asleep a day', '13 h 20 min', 0.7, 0.66, 0.8, 0.74, 0.86, 0.82, 0.92),
      choices(
        'Fell asleep',
        [g('bed'), 'On own bed'],
        [g('hugging-face'), 'In arms'],
        [g('breast-feeding-medium-light'), 'Nursing'],
        [own(things.heads('woman-medium', 'baby-medium')), 'Next to carer'],
      ),
    ],
  },
  diaper: {
    color: colors.yellowish,
    around: [own(diaper()), g('droplet'), g('sparkles')],
    views: [
      choices(
        'What was in it?',
        [own(diaper('droplet')), 'Wet'],
        [own(diaper('pile-of-poo')), 'Dirty'],
        [own(diaper('droplet', 'pile-of-poo')), 'Mixed'],
        [own(diaper('sparkles')), 'Dry'],
      ),
      shades(
        'Colour',
        [colors.DiaperChangeColor1, 'Mustard: breast milk'],
        [colors.DiaperChangeColor3, 'Brown: formula'],
        [colors.DiaperChangeColor7, 'Green: mostly harmless'],
        ['#c0392b', 'Red: ask a doctor'],
      ),
    ],
  },
  pumping: {
    color: colors.tealishBlue,
    around: [own(things.pump()), g('baby-bottle'), g('ice')],
    views: [
      timer('12:40', 'Both sides', own(things.pump())),
      rows(
        'Your stash',
        [g('baby-bottle'), '150 ml', 'Fridge · since this morning'],
        [g('baby-bottle'), '120 ml', 'Fridge · since yesterday'],
        [g('ice'), '6 bags', 'Freezer'],
      ),
    ],
  },
  growth: {
    color: colors.cornflowerBlue,
    around: [g('straight-ruler'), own(things.scale()), g('seedling')],
    views: [
      rows(
        'At 6 months',
        [own(things.scale()), 'Weight', '7.4 kg'],
        [g('straight-ruler'), 'Height', '66 cm'],
        [own(things.headTape()), 'Head', '42.5 cm'],
      ),
      curve('Weight', '7.4 kg', [0.1, 0.32, 0.48, 0.6, 0.7, 0.78], 'band'),
    ],
  },
  medicine: {
    color: '#2fb3b3',
    around: [capsule, g('alarm-clock'), g('red-heart')],
    views: [
      rows(
        'Today',
        [cup, '8:00 AM', 'Vitamin D · 1 drop', true],
        [capsule, '2:00 PM', 'In 2 hours'],
        [cup, '8:00 PM', 'Before bed'],
      ),
      rows(
        'Who gave what?',
        [g('woman-medium'), 'Ana', 'Vitamin D, 8:02 AM', true],
        [g('man-medium-light'), 'Ben', 'Nose drops, 9:30 AM', true],
        [g('old-woman-medium-light'), 'Grandma', 'Next dose at 2:00 PM'],
      ),
    ],
  },
  milestone: {
    color: colors.reddishOrange,
    around: [g('star'), g('trophy'), g('balloon')],
    views: [
      rows(
        'Around 6 months',
        [own(baby('rolls', '#7a97e0')), 'Rolls over', 'Reached at 5 months', true],
        [own(baby('sits', '#ba88ec')), 'Sits with support', 'Reached last week', true],
        [own(baby('crawls', '#f37fb0')), 'Crawls', 'Comes next'],
      ),
      photos([own(baby('sits', '#ba88ec')), 'Sits alone'], [own(baby('walks', '#7a97e0')), 'First steps']),
    ],
  },
  other: {
    color: colors.otherColor,
    around: [g('teddy-bear'), own(things.blocks()), g('bathtub')],
    views: [
      choices(
        'What did you do?',
        [g('bathtub'), 'Bath time'],
        [own(baby('lies', '#33a74d')), 'Tummy time'],
        [g('open-book'), 'Story time'],
        [g('playground-slide'), 'Outdoor play'],
      ),
      rows(
        'Your own',
        [g('musical-notes'), 'Singing', '10 min · Loved it'],
        [g('lotion-bottle'), 'Massage', '15 min · Loved it'],
        [g('person-swimming-medium-light'), 'Baby swimming', '30 min · Liked it'],
      ),
    ],
  },
  symptoms: {
    color: colors.blueKoi,
    around: [g('face-with-thermometer'), g('stethoscope'), g('hot-beverage')],
    views: [
      choices(
        'What do you notice?',
        [g('sneezing-face'), 'Runny nose'],
        [g('face-exhaling'), 'Cough'],
        [g('thermometer'), 'Fever'],
        [g('loudly-crying-face'), 'Fussy'],
      ),
      rows(
        'For the doctor',
        [g('sneezing-face'), 'Runny nose', 'Since Monday'],
        [g('thermometer'), '38.4 °C', 'Yesterday, 7:00 PM'],
        [g('camera'), 'Rash on the arm', '2 photos'],
      ),
    ],
  },
  teething: {
    color: '#45bcc4',
    around: [g('tooth'), own(things.rattle()), g('ice')],
    views: [
      jaws,
      choices(
        'How does it show?',
        [g('drooling-face'), 'Drooling'],
        [g('sleepy-face'), 'Restless sleep'],
        [g('teddy-bear'), 'Chewing'],
        [g('loudly-crying-face'), 'Fussiness'],
      ),
    ],
  },
  temperature: {
    color: colors.salmonPink,
    around: [g('thermometer'), g('alarm-clock'), g('glass-of-milk')],
    views: [
      curve('Now', '37.8 °C', [0.2, 0.75, 0.9, 0.7, 0.52, 0.4]),
      rows(
        'Reminders',
        [g('thermometer'), 'Measure again', 'In 2 hours'],
        [g('glass-of-milk'), 'Offer a drink', 'Small sips, often'],
        [doctor, 'Ask a doctor', 'At any hour'],
      ),
    ],
  },
  vaccination: {
    color: colors.palePurple,
    around: [g('syringe'), g('shield'), g('spiral-calendar')],
    views: [
      rows(
        'Schedule',
        [g('syringe'), 'At birth', '3 vaccines', true],
        [g('syringe'), '2 months', '4 vaccines', true],
        [g('syringe'), '4 months', 'Due in 9 days'],
      ),
      rows(
        'Next visit',
        [g('spiral-calendar'), 'Thursday, 10:30 AM', 'Dr. Rao'],
        [g('bell'), 'Reminder', 'One day before'],
        [g('memo'), 'Afterwards', 'Note how it went'],
      ),
    ],
  },
  routine: {
    color: '#e0a030',
    around: [g('sun'), g('alarm-clock'), g('crescent-moon')],
    views: [
      rows(
        'Today',
        [g('bowl-with-spoon'), 'Breakfast', '7:30 AM', true],
        [g('sleeping-face'), 'Nap', '9:30 AM', true],
        [g('playground-slide'), 'Outdoor play', '11:00 AM'],
        [g('bathtub'), 'Bath', '6:30 PM'],
      ),
      rows(
        'Done by itself',
        [g('baby-bottle'), 'You log a bottle', '150 ml at 2:05 PM', true],
        [g('check-mark-button'), 'The plan follows', 'Afternoon milk is ticked off', true],
      ),
    ],
  },
  'ask-an-expert': {
    color: '#725ccc',
    around: [doctor, g('stethoscope'), g('red-heart')],
    views: [
      talk(
        ['There is a rash since', 'yesterday. Is it serious?'],
        ['Thank you for the photo.', 'This looks like a heat rash.', 'Keep the skin cool and dry.'],
      ),
      rows(
        'Your questions',
        [doctor, 'Heat rash', 'Answered in 2 hours', true],
        [doctor, 'First solids', 'Answered yesterday', true],
        [g('memo'), 'New question', 'Add photos if you like'],
      ),
    ],
  },
};

/**
 * The index counts from 0 and has to exist in views; main.ts takes it from the keys of that array.
 * Beyond the end there is no view, and reading its height throws.
 */
export function drawSlide({ color, around, views }: Subject, index: number): string {
  const view = views[index]!;
  // Centres the view between 62 and 466. A height of 320 starts at 104 and one of 254 at 137. A
  // view higher than 404 would begin above 62.
  const top = 62 + (404 - view.height) / 2;
  const [first, second, third] = around;
  // The tinted area ends in a curve, at 470 on the sides and 518 in the middle, and the slide
  // stays white below it. The two pale circles lie on the tint and are cut by the edges.
  const ground = `${box(0, 0, WIDTH, HEIGHT, '#fff')}<path fill="${tint(color, 0.2)}" d="M0 0h390v470c-70 40-130 48-195 48S70 510 0 470z"/>${circle(346, 44, 120, '#fff', 0.28)}${circle(20, 420, 96, '#fff', 0.28)}`;
  // The first thing sits at the upper right corner of the view, the others below it on the left
  // and right. Their places follow top and height, so they move along with a shorter or longer
  // view.
  const floating = [
    token(first, 328, top - 4, 62),
    token(second, 62, top + view.height + 8, 54),
    token(third, 316, top + view.height + 14, 48),
  ];
  // The floating things are painted last because the first one reaches over the corner of the
  // card.
  return picture(WIDTH, HEIGHT, ground + view.at(top, color) + floating.join(''));
}
