/*
 * Draws still pictures as fragments of SVG markup, plain strings without the svg element around
 * them. Short helpers write the elements and the pictures join their strings; what comes later is
 * painted over what came before, so the order of joining is the stacking. Two sources feed in from
 * other modules: `shapes` gives path data for the activities, and `glyphBody` gives whole glyphs,
 * which `small` shrinks and places. The members of `packs` and `things` are functions that build
 * their string at each call and share no changing state, so they can be called in any order.
 */
import { colors } from '../src/foundation/palette';
import { type DrawingName, type Shape, shapes } from './activityDrawings';
import { glyphBody } from './icons';

/** Drawings of our own in the manner of the flat glyphs, on a square of 32, for what the glyphs don't have. */

const fill = (color: string, d: string) => `<path fill="${color}" d="${d}"/>`;
/**
 * The fill of none is needed because SVG otherwise fills a path with black, an open line included.
 * The round ends also make dots: in `info`, 'M16 10h.01' becomes a dot 3 wide.
 */
const stroke = (color: string, width: number, d: string) =>
  `<path fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" d="${d}"/>`;
const circle = (color: string, x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"/>`;
const box = (color: string, x: number, y: number, width: number, height: number, r = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${color}"/>`;
/**
 * The transforms work from right to left: the glyph turns about the middle of a square of 32,
 * shrinks, then moves so that this middle lies on x, y. small(mark, 16, 15.5, 13) scales by 13/32,
 * about 0.41, and moves by 9.5 and 9.
 */
const small = (name: string, x: number, y: number, size: number, turn = 0) =>
  `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 32}) rotate(${turn} 16 16)">${glyphBody(name)}</g>`;

/** An activity's drawing in one colour. */
export function drawing(name: DrawingName, color: string): string {
  const { box: [width, height] = [16, 16], soft, fill: full, line, lineWidth = 1.25 }: Shape = shapes[name];
  // The longer side is fitted into 30, which leaves 1 free at either end, and the shift below
  // centres the shorter side. A box of 24 by 12 scales by 1.25 and moves by 1 and 8.5. Line widths
  // grow by the same factor.
  const scale = 30 / Math.max(width, height);
  // Back to front: the pale area, the full shape, the line. A part that the shape lacks drops out
  // in the filter.
  const parts = [
    soft && `<path d="${soft}" fill="${color}" fill-opacity="0.45"/>`,
    full && `<path d="${full}" fill="${color}" fill-rule="evenodd"/>`,
    line && stroke(color, lineWidth, line),
  ];
  return `<g transform="translate(${16 - (width * scale) / 2} ${16 - (height * scale) / 2}) scale(${scale})">${parts.filter(Boolean).join('')}</g>`;
}

/**
 * The outline is painted twice below, at scale 2 and, in a paler tone, at 1.8, which leaves the
 * darker one as a rim. The shift keeps both on one middle line: x 8 lands on 8 × 2 = 16 and on 8 ×
 * 1.8 + 1.6 = 16.
 */
const DIAPER = shapes.DiaperWet.soft;

/** A diaper, with a glyph on it for what it held. */
export const diaper = (mark?: string, second?: string) =>
  `<g transform="translate(0 1) scale(2)">${fill('#93bbee', DIAPER)}</g><g transform="translate(1.6 1.8) scale(1.8)">${fill('#eef5ff', DIAPER)}</g>` +
  box('#5092ff', 2.5, 8.5, 5.5, 3.2, 1.4) +
  box('#5092ff', 24, 8.5, 5.5, 3.2, 1.4) +
  (mark && !second ? small(mark, 16, 15.5, 13) : '') +
  (mark && second ? small(mark, 12.3, 13, 9.5) + small(second, 19.8, 16, 10.5) : '');

/**
 * `head` holds the middle and size for `small`. `baby` takes the limbs apart by pattern, so a limb
 * must start with a capital M and two numbers parted by a space, then a small l, v or h. Further
 * numbers need a space, comma or minus between them: '.5.5' is good SVG but would be read as one
 * number.
 */
const POSES = {
  sits: {
    head: [16, 9, 16],
    torso: 'M16 18v4',
    arms: 'M12 19l-3.5 3M20 19l3.5 3',
    legs: 'M13 25.5l-5 1.5M19 25.5l5 1.5',
  },
  stands: {
    head: [16, 8, 14.5],
    torso: 'M16 16.5v4',
    arms: 'M12.5 17l-5-2.5M19.5 17l5-2.5',
    legs: 'M13.8 23.5v5M18.2 23.5v5',
  },
  walks: {
    head: [16, 8, 14.5],
    torso: 'M16 16.5v4',
    arms: 'M12.5 17l-4.5 2.5M19.5 17l4.5-2',
    legs: 'M14 23.5l-3 5M18 23.5l4 4.5',
  },
  runs: {
    head: [18, 8, 14.5],
    torso: 'M17 16.5l-2 4',
    arms: 'M13 16.5l-5 .5M20 17.5l4.5 2',
    legs: 'M13 22.5l-6 2.5M17 22.5l5 2.5-1 4',
  },
  jumps: {
    head: [16, 9.5, 14],
    torso: 'M16 17v3.5',
    arms: 'M12.5 16.5L7 11M19.5 16.5L25 11',
    legs: 'M13.5 22.5l-4.5 2 .5 3M18.5 22.5l4.5 2-.5 3',
  },
  crawls: { head: [22.5, 10.5, 15], torso: 'M9.5 18.5l7.5-1', arms: 'M18.5 20.5l1.5 7', legs: 'M8 21l2.5 6.2H4.5' },
  lies: { head: [22.5, 13.5, 15], torso: 'M10 23.5l7-1.5', arms: 'M18 24l4.5 3.5', legs: 'M7.5 25l-5 2' },
  rolls: {
    head: [16, 9, 15],
    torso: 'M16 18v3.5',
    arms: 'M12.5 17.5l-4.5-3M19.5 17.5l4.5-3',
    legs: 'M13.5 24l-4 3.5M18.5 24l4 3.5',
  },
} as const;
/**
 * The first entry is the glyph for the face, the second the colour of arms and legs; they have to
 * match, so change both together.
 */
const SKINS = {
  warm: ['baby-medium-light', '#eebfaa'],
  brown: ['baby-medium', '#c68d7b'],
  fair: ['baby-light', '#ffd7c2'],
  dark: ['baby-medium-dark', '#966661'],
} as const;

/** A baby in a onesie, doing something. */
export function baby(
  pose: keyof typeof POSES,
  color = '#7a97e0',
  skin: keyof typeof SKINS = 'brown',
  turn = 0,
): string {
  const { head, torso, arms, legs } = POSES[pose];
  const [face, tone] = SKINS[skin];
  // Splitting at each M gives every arm and leg a path of its own. The two strings can be joined
  // without a gap because both begin with M.
  const ends = [...`${arms}${legs}`.matchAll(/M[^M]+/g)].map(([limb]) => stroke(tone, 3.6, limb)).join('');
  // Sleeves and trouser legs follow the first stretch of a limb; what comes after it, such as the
  // foot in `crawls`, is passed over.
  const sleeves = [arms, legs]
    .flatMap((limbs) => [...limbs.matchAll(/M(-?[\d.]+) (-?[\d.]+)([lvh])(-?[\d.]+)(?:[ ,]?(-?[\d.]+))?/g)])
    .map(([, x, y, way, a, b]) => {
      // After v or h there is one number, so `b` is undefined and the other direction is 0: 'v5'
      // gives [0, 5].
      const [dx, dy] = way === 'v' ? [0, Number(a)] : way === 'h' ? [Number(a), 0] : [Number(a), Number(b)];
      // The cloth covers 60 percent of the stretch and leaves the rest bare: 'M12 19l-3.5 3'
      // becomes 'M12 19l-2.1 1.8'.
      return `M${x} ${y}l${(dx * 0.6).toFixed(1)} ${(dy * 0.6).toFixed(1)}`;
    })
    .join('');
  // Cloth comes after skin and is wider, 4.4 against 3.6, so it hides the limb beneath it. The
  // head comes last and lies over the torso.
  const body = ends + stroke(color, 4.4, sleeves) + stroke(color, 9, torso) + small(face, head[0], head[1], head[2]);
  return turn ? `<g transform="rotate(${turn} 16 16)">${body}</g>` : body;
}

const CAP = '#8a94d8';
const label = (mark: string) => `<g transform="translate(10.5 15) scale(.34)">${mark}</g>`;

/** What medicines come in. `mark` stands on the label. */
export const packs = {
  bottle: (color: string, mark = '') =>
    box(CAP, 11, 2, 10, 5, 1.5) +
    box(color, 12, 7, 8, 3) +
    box(color, 7.5, 9.5, 17, 20.5, 4) +
    box('#fff', 7.5, 14, 17, 11.5) +
    label(mark),
  tube: (color: string, mark = '') =>
    `<g transform="rotate(35 16 16)">${box(CAP, 12.5, 25.5, 7, 5, 1.2)}${fill(color, 'M8 3h16l-2.5 22.5h-11z')}${box('#fff', 7.5, 1.5, 17, 3, 0.8)}<g transform="translate(11.8 10) scale(.27)">${mark}</g></g>`,
  jar: (color: string, mark = '') =>
    box(CAP, 5, 6, 22, 6.5, 2) +
    box(color, 6.5, 12.5, 19, 15, 4) +
    box('#fff', 6.5, 15.5, 19, 8.5) +
    `<g transform="translate(12 15.7) scale(.25)">${mark}</g>`,
  sachet: (color: string, mark = '') =>
    fill(color, 'M7 3h18v26H7z') +
    fill('#ffffff', 'M7 6h18v1H7zM7 25h18v1H7z') +
    `<g transform="translate(10.2 10.2) scale(.36)">${mark}</g>`,
  strip: () =>
    `<g transform="rotate(-20 16 16)">${box('#b9c6ea', 7, 2.5, 18, 27, 3)}${[7.5, 13.2, 18.9, 24.6].flatMap((y) => [circle('#fff', 12.2, y, 2.3), circle('#fff', 19.8, y, 2.3)]).join('')}</g>`,
  tablets: () =>
    circle('#b4c2ee', 12, 12.5, 9) +
    circle('#e6ecfc', 12, 11.5, 8.5) +
    stroke('#b9c6ea', 1.4, 'M6.5 11.5h11') +
    circle('#f5b9c4', 22, 22.7, 6.8) +
    circle('#fbd9df', 22, 22, 6.5) +
    stroke('#f08ba0', 1.2, 'M18 22h8'),
  capsule: () =>
    `<g transform="rotate(45 16 16)">${fill('#f0a073', 'M9.5 16V9a6.5 6.5 0 0 1 13 0v7z')}${fill('#fff3ea', 'M9.5 16v7a6.5 6.5 0 0 0 13 0v-7z')}${stroke('#f9cdb0', 1.6, 'M12.7 9.5v4')}</g>`,
  // The liquid repeats the lower outline of the bag from y 11 down, so a change to one must be
  // made in the other.
  drip: () =>
    box('#8a94d8', 14, 1, 4, 4, 1) +
    fill('#d9e9fb', 'M9 4h14a2 2 0 0 1 2 2v12c0 3-3 5-6.5 5h-5C10 23 7 21 7 18V6a2 2 0 0 1 2-2z') +
    fill('#6fb6ed', 'M7 11h18v7c0 3-3 5-6.5 5h-5C10 23 7 21 7 18z') +
    stroke('#8a94d8', 1.5, 'M16 23v7.5'),
  inhaler: () =>
    fill('#4b80e4', 'M12 9h11v12.5c0 4-2.5 7-7 7H8.5A2.5 2.5 0 0 1 6 26v-4a2 2 0 0 1 2-2h4z') +
    box('#cfd8f5', 13.5, 2, 8, 8, 1.5) +
    box('#b9c6ea', 4, 20.5, 4, 7.5, 1.5),
  spray: () =>
    box('#8a94d8', 11, 3, 10, 5, 1.5) +
    box('#b9c6ea', 13, 8, 6, 3) +
    box('#6fcfc0', 9, 11, 14, 19, 3.5) +
    box('#fff', 9, 15.5, 14, 9.5) +
    `<g fill="#6fb6ed">${circle('#6fb6ed', 7, 4, 1.2)}${circle('#6fb6ed', 4, 2.4, 1)}${circle('#6fb6ed', 4, 6.4, 1)}</g>`,
  drops: () =>
    `<g transform="rotate(40 16 16)">${box('#f08ba0', 12.5, 0.5, 7, 8, 3)}${box('#8a94d8', 10.5, 8, 11, 3, 1)}${fill('#d9e9fb', 'M12.5 11h7v11l-2.5 4h-2l-2.5-4z')}${fill('#6fb6ed', 'M12.5 16h7v6l-2.5 4h-2l-2.5-4z')}</g>` +
    `<g transform="translate(-1.5 17) scale(.42)">${glyphBody('droplet')}</g>`,
  kit: () =>
    stroke('#b8343c', 2.4, 'M11.5 8V6a2 2 0 0 1 2-2h5a2 2 0 0 1 2 2v2') +
    box('#e85959', 3, 8, 26, 20, 4) +
    box('#fff', 13.8, 12.5, 4.4, 11, 1) +
    box('#fff', 10.5, 15.8, 11, 4.4, 1),
  // Glass and liquid both end at y 29. The colours go by index, so a fourth vial needs a fourth
  // colour as well.
  vials: () =>
    [5, 13, 21]
      .map(
        (x, at) =>
          box('#d9e9fb', x, 8, 6, 21, 2.5) +
          box(['#6fcfc0', '#6fb6ed', '#ba88ec'][at]!, x, 16, 6, 13, 2.5) +
          box('#b9c6ea', x + 1.5, 3, 3, 5.5, 1),
      )
      .join(''),
};

export const things = {
  // The rows mix numbers and strings, hence the casts. The empty mark of the last row gives that
  // block a dot instead, at 16, 9, which is the middle of the upper block alone.
  blocks: () =>
    [
      [2, 17, '#f37878', 'M7 21v5M4.6 23.5h5'],
      [17, 17, '#7a97e0', 'M24 21l-2.5 5h5z'],
      [9.5, 2.5, '#f3c469', ''],
    ]
      .map(
        ([x, y, color, mark]) =>
          box(color as string, x as number, y as number, 13, 13, 3) +
          (mark ? stroke('#fff', 1.8, mark as string) : circle('#fff', 16, 9, 2.8)),
      )
      .join(''),
  pump: () =>
    fill('#b8ccf5', 'M8 7c0-1.4 1-2.4 2.4-2.4H18L28 1.5c1.2-.4 2 .3 2 1.5v12c0 1.2-.8 1.9-2 1.5L18 13.4H8z') +
    box('#7a97e0', 4.5, 12.5, 14, 4, 1.5) +
    box('#c4d4f8', 3.5, 16.5, 16, 14, 4) +
    fill('#fff', 'M5 21.5h13v4.5a3 3 0 0 1-3 3H8a3 3 0 0 1-3-3z') +
    stroke('#7a97e0', 1.2, 'M7 24.5h3M7 27h3'),
  scale: () =>
    box('#7a97e0', 2.5, 5, 27, 23, 5) +
    box('#dce7fd', 5.5, 8, 21, 17, 3) +
    fill('#fff', 'M8.5 17a7.5 6.5 0 0 1 15 0z') +
    stroke('#f37878', 1.8, 'M16 16.5l3-3.8') +
    stroke('#b8ccf5', 1.4, 'M10 21h12'),
  headTape: () =>
    `<g transform="translate(1.5 1.5) scale(.9)">${glyphBody('baby-medium-light')}</g>` +
    fill('#f3c469', 'M4.5 11.5c7-3 16-3 23 0v4.2c-7-3-16-3-23 0z') +
    stroke('#a9741b', 0.9, 'M8 10.7v2M12 9.8v2.6M16 9.5v2M20 9.8v2.6M24 10.7v2'),
  breasts: (left: boolean, right: boolean) =>
    [left, right]
      .map(
        (on, at) =>
          circle(on ? '#47baeb' : '#cfe6f3', at ? 24 : 8, 16, 7.3) +
          circle(on ? '#fff' : '#eef6fb', at ? 24 : 8, 16, 2.4),
      )
      .join(''),
  // The outline is drawn last, so that its line stays whole over the water.
  glass: (full: boolean) =>
    fill('#e3edf8', 'M7 3.5h18l-2 24a2.5 2.5 0 0 1-2.5 2.3h-9A2.5 2.5 0 0 1 9 27.5z') +
    (full ? fill('#6fb6ed', 'M7.7 11h16.6L23 27.5a2.5 2.5 0 0 1-2.5 2.3h-9A2.5 2.5 0 0 1 9 27.5z') : '') +
    stroke('#b4cde6', 1.2, 'M7 3.5h18l-2 24a2.5 2.5 0 0 1-2.5 2.3h-9A2.5 2.5 0 0 1 9 27.5z'),
  // The wedges lie on a full green disc, so green is what they leave over. Yellow runs a third of
  // the way round, to 120 degrees, and blue a quarter, to 210; green keeps the other 150.
  pie: () =>
    circle('#6ad482', 16, 16, 13) +
    fill('#f3c469', 'M16 16V3a13 13 0 0 1 11.3 19.5z') +
    fill('#7a97e0', 'M16 16l11.3 6.5A13 13 0 0 1 9.5 27.3z') +
    circle('#fff', 16, 16, 5),
  ring: () =>
    `<g fill="none" stroke-width="5.5">${['#f3c469', '#6ad482', '#47baeb', '#ba88ec'].map((color, at) => `<path stroke="${color}" stroke-linecap="round" d="M16 5.5A10.5 10.5 0 0 1 26.5 16" transform="rotate(${at * 90} 16 16)"/>`).join('')}</g>`,
  rash: () =>
    glyphBody('baby-light') +
    [
      [9, 13],
      [23, 14],
      [11.5, 21.5],
      [21.5, 21],
      [16, 11.5],
    ]
      .map(([x, y]) => circle('#f0607a', x!, y!, 1.3))
      .join(''),
  heartKidney: () =>
    fill(
      '#c0504d',
      'M12 4C5 4 2.5 10 3.5 16.5 4.4 22.5 8 28 12.5 28c3 0 4-2 3.5-4.5-.4-2.2-1.5-3-1.5-5s2-3 2-7C16.5 7 15 4 12 4z',
    ) +
    fill(
      '#d9716d',
      'M23.5 7c5 0 6.5 4.5 5.5 9-.9 4.2-3.4 8-6.5 8-2.2 0-2.8-1.5-2.4-3.2.3-1.6 1-2.1 1-3.6s-1.4-2.1-1.4-5c0-3.2 1.3-5.2 3.8-5.2z',
    ) +
    stroke('#f3c469', 1.6, 'M14.8 17.5c2 1 2 4 2 11M20.4 17c-1.7 1-2 4-2 11.5'),
  liver: () =>
    fill(
      '#a9473f',
      'M3 9c4-4 13-4.5 20-3 5 1 7 3 6 5.5-1.5 3.5-7 4-10 7-2.5 2.5-4 7.5-9 8C4.5 27 1 19 1.5 13.5 1.7 11.5 2 10 3 9z',
    ) +
    fill('#c9675d', 'M5 11c3.5-3 9-3.3 13-2.7-3 2-8 2-11 5.5-1.2 1.4-1.5 3.5-2.7 3-.9-.4-.7-4.4.7-5.8z') +
    fill('#6f9b46', 'M15 19c2 0 3 1.5 2.5 3.5S15 26 13.5 25.5 13 19 15 19z'),
  stomachNo: () =>
    glyphBody('fork-and-knife-with-plate') +
    circle('#fff', 24.5, 24.5, 7.5) +
    circle('#f04e4e', 24.5, 24.5, 6.5) +
    stroke('#fff', 2, 'M21.8 21.8l5.4 5.4M27.2 21.8l-5.4 5.4'),
  veg: (color: string, egg = false) =>
    `<rect x="3" y="3" width="26" height="26" rx="5" fill="#fff" stroke="${color}" stroke-width="2.6"/>` +
    (egg ? fill(color, 'M16 8.5c3.5 0 6 4.7 6 8.5a6 6 0 0 1-12 0c0-3.8 2.5-8.5 6-8.5z') : circle(color, 16, 16, 6.5)),
  // With a child the two others move up and shrink a little, from 19 to 18.5, and the child stands
  // in front, being drawn last.
  heads: (first: string, second: string, child?: string) =>
    small(first, child ? 9.5 : 10, child ? 11 : 16, child ? 18.5 : 19) +
    small(second, child ? 22.5 : 22, child ? 11 : 16, child ? 18.5 : 19) +
    (child ? small(child, 16, 23.5, 16) : ''),
  bubble: (color: string, mark = '') =>
    fill(
      color,
      'M8 3.5h16a6 6 0 0 1 6 6V18a6 6 0 0 1-6 6h-8l-6.5 5.5c-.8.6-1.5.2-1.5-.7V24A6 6 0 0 1 2 18V9.5a6 6 0 0 1 6-6z',
    ) + (mark || [10, 16, 22].map((x) => circle('#fff', x, 13.8, 1.9)).join('')),
  // The flames sit on the tops of the arms, so their list of x values must follow the arcs in the
  // path: 2.8 + 26.4 = 29.2, 7 + 18 = 25 and 11.5 + 9 = 20.5.
  menorah: () =>
    stroke(
      '#d99a1c',
      1.8,
      'M16 10v17M11.5 10v1a4.5 4.5 0 0 0 9 0v-1M7 10v1a9 9 0 0 0 18 0v-1M2.8 10v1a13.2 13.2 0 0 0 26.4 0v-1M10 28.5h12',
    ) +
    [2.8, 7, 11.5, 16, 20.5, 25, 29.2]
      .map((x) => fill('#ff822d', `M${x} 3c2 2.6 1.7 4.5 0 4.9-1.7-.4-2-2.3 0-4.9z`))
      .join(''),
  kinara: () =>
    box('#a5673f', 2, 24.5, 28, 3.2, 1.6) +
    [...'rrrdggg']
      .map((color, at) => {
        const x = 4 + at * 4;
        // The candles rise towards the middle: the outer ones begin at 15, the next at 13.4, the
        // fourth at 10.2. The 6 is the last index, so it must change with the number of letters.
        const top = 15 - 1.6 * Math.min(at, 6 - at);
        const wax = { r: '#d8413a', d: '#303136', g: '#35a160' }[color]!;
        // A height of 25 - top puts the foot of every candle at 25, half a unit below the upper
        // edge of the base.
        return (
          box(wax, x - 1.3, top, 2.6, 25 - top, 0.6) +
          fill('#ffae3b', `M${x} ${top - 5}c2 2.4 1.6 4.2 0 4.6-1.6-.4-2-2.2 0-4.6z`)
        );
      })
      .join(''),
  rakhi: () =>
    stroke('#e0483e', 2.4, 'M1.5 19c5-5 24-5 29 0') +
    circle('#f3c469', 16, 15.5, 8.5) +
    small('hibiscus', 16, 15.5, 13.5),
  info: (color: string) => circle(color, 16, 16, 14) + stroke('#fff', 3, 'M16 15.5v7M16 10h.01'),
  seesaw: () =>
    fill('#f0a073', 'M16 14l6 14H10z') +
    stroke('#7a97e0', 3, 'M3 21.5L29 11.5') +
    circle('#f37878', 5, 16, 3) +
    circle('#f3c469', 26, 8, 3),
  swing: () =>
    stroke('#d3883e', 2.6, 'M7 29L11 4h10l4 25') +
    stroke('#8a94d8', 1.4, 'M13 4v17M19 4v17') +
    box('#f37878', 10.5, 20, 11, 3.4, 1.5),
  rattle: () =>
    stroke('#7a97e0', 3.6, 'M15 17L6 26') +
    circle('#5b7fd6', 5.5, 26.5, 3.6) +
    circle('#f3c469', 20.5, 11.5, 9) +
    stroke('#fff', 2.4, 'M14 6.5c5 1 11 6.5 13 11.5') +
    circle('#f37878', 18, 16, 1.8) +
    circle('#6ad482', 24, 8, 1.8),
  stairs: () =>
    fill('#8fb8e8', 'M2 29v-6h7v-6h7v-6h7V5h7v24z') +
    fill('#dce9fb', 'M2 23h7v2H2zM9 17h7v2H9zM16 11h7v2h-7zM23 5h7v2h-7z') +
    `<g transform="translate(1 -1) scale(.5)">${baby('walks', '#f37fb0', 'warm')}</g>`,
  holi: () =>
    [
      [10, 11, '#f37fb0', 7.5],
      [22, 9, '#f3c469', 6.5],
      [23, 21.5, '#6ad482', 7],
      [10, 23, '#7a97e0', 6],
      [16, 16, '#ba88ec', 6],
    ]
      .map(([x, y, color, r]) => circle(color as string, x as number, y as number, r as number))
      .join('') +
    ['#f37fb0', '#f3c469', '#6ad482', '#7a97e0']
      .map((color, at) => circle(color, [3, 29, 30, 3][at]!, [18, 3, 28, 29][at]!, 1.6))
      .join(''),
  // `stroke` takes no transform, so the turn is written into its result; `replace` changes just
  // the first match, and there is one. thirds(2) colours the arcs at 0 and 120 degrees and leaves
  // the third white; 0 leaves all three white.
  thirds: (full: number) =>
    [0, 1, 2]
      .map((at) =>
        stroke(at < full ? '#d6508a' : '#fff', 5.5, 'M18.7 3.3A13 13 0 0 1 25.6 24').replace(
          '<path',
          `<path transform="rotate(${at * 120} 16 16)"`,
        ),
      )
      .join('') + small('baby-medium-light', 16, 16, 14),
  genders: () => small('blue-heart', 11, 13, 18, -10) + small('pink-heart', 21, 19, 18, 10),
  ultrasound: (framed: boolean) =>
    (framed ? box('#fff', 3, 2, 26, 28, 2) : box('#8a94d8', 1.5, 3, 29, 22, 3) + box('#8a94d8', 11, 25, 10, 4, 1)) +
    `<g transform="translate(${framed ? '0 0' : '0 .5'})">${box('#3a4160', 5, 4.5, 22, 18, 1.5)}${fill('#77829f', 'M16 5.5L26 20.5c-6 2.3-14 2.3-20 0z')}${circle('#e8ecf5', 13.5, 13, 3)}${fill('#e8ecf5', 'M14.5 15c3-1.5 7 .2 7 2.7 0 2.3-4 2.6-6.5 1.6-2-.8-2.5-3.3-.5-4.3z')}</g>`,
  crib: () =>
    stroke('#d3883e', 2.6, 'M4 5v23M28 5v23M4 12h24M4 23.5h24') +
    stroke('#e8b27d', 2, 'M9 12v11M13.7 12v11M18.3 12v11M23 12v11') +
    box('#b8ccf5', 5.5, 19, 21, 4, 1.5) +
    small('star', 16, 6, 8),
  pregnancyTest: () =>
    `<g transform="rotate(-35 16 16)">${box('#f3a6c4', 1, 11.5, 9, 9, 3)}${box('#fff', 8, 11, 23, 10, 4)}${box('#e6ecfc', 13, 13.5, 10, 5, 1.5)}${stroke('#d6508a', 1.5, 'M16.5 14.5v3M19.5 14.5v3')}</g>`,
  sorting: () =>
    circle('#f37878', 9, 9, 6.5) +
    box('#47baeb', 18, 3, 12, 12, 2.5) +
    fill('#f3c469', 'M9 17.5l7 12H2z') +
    small('star', 24, 23.5, 14),
};

/** The bird that is our sign: a wren, folded from paper. */
export const bird = (light: string, middle: string, dark: string) =>
  fill(middle, 'M4.5 14.5L17 8.5l8 7-7.5 10-7.5-1.5z') +
  fill(light, 'M10 15.5l9.5-2.5 4.5 3-6.5 9.5z') +
  fill(dark, 'M4.5 14.5L1.5 4.5l10 6.7z') +
  fill(light, 'M17 8.5l6-3.2 4 4.7-2 5.5z') +
  fill(dark, 'M27 10l4 .8-4.9 1.9z') +
  circle(dark, 23.3, 9, 0.9);

/**
 * This and `brand` are read once, when the module loads, so a later change to `colors` would not
 * reach them.
 */
export const ink: string = colors.secondary;
export const brand: string = colors.primary;
