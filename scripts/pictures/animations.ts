/** Lottie files, written as data: times in frames at 60 a second. */

type Point = [number, number];
type Value = number | number[];
/** A value, or its course: [frame, value] in order, eased between. */
type Course = Value | { at: [frame: number, value: Value][] };

const list = (value: Value) => (Array.isArray(value) ? value : [value]);

/** Moves start gently and settle softly. */
function course(value: Course, k: 'soft' | 'drawn' = 'soft') {
  if (typeof value === 'number' || Array.isArray(value)) return { a: 0, k: value };
  const [out, into] =
    k === 'drawn'
      ? [
          { x: [0.5], y: [0] },
          { x: [0.27], y: [1] },
        ]
      : [
          { x: [0.4], y: [0] },
          { x: [0.2], y: [1] },
        ];
  const last = value.at.length - 1;
  return {
    a: 1,
    k: value.at.map(([t, s], index) => (index < last ? { t, s: list(s), o: out, i: into } : { t, s: list(s) })),
  };
}

const rgb = (hex: string) =>
  [1, 3, 5].map((at) => Math.round((Number.parseInt(hex.slice(at, at + 2), 16) / 255) * 1000) / 1000);

interface Placing {
  at?: Course;
  scale?: Course;
  turn?: Course;
  opacity?: Course;
}

const transform = ({ at = [0, 0], scale = [100, 100], turn = 0, opacity = 100 }: Placing) => ({
  ty: 'tr',
  p: course(at),
  a: { a: 0, k: [0, 0] },
  s: course(scale),
  r: course(turn),
  o: course(opacity),
});

const fill = (color: string) => ({ ty: 'fl', c: { a: 0, k: [...rgb(color), 1] }, o: { a: 0, k: 100 }, r: 1 });
const stroke = (color: string, width: number) => ({
  ty: 'st',
  c: { a: 0, k: [...rgb(color), 1] },
  o: { a: 0, k: 100 },
  w: { a: 0, k: width },
  lc: 2,
  lj: 2,
});
const trim = (end: Course) => ({ ty: 'tm', s: { a: 0, k: 0 }, e: course(end, 'drawn'), o: { a: 0, k: 0 }, m: 1 });

const circle = (size: number, [x, y]: Point = [0, 0]) => ({
  ty: 'el',
  p: { a: 0, k: [x, y] },
  s: { a: 0, k: [size, size] },
});
const box = (width: number, height: number, r: number) => ({
  ty: 'rc',
  p: { a: 0, k: [0, 0] },
  s: { a: 0, k: [width, height] },
  r: { a: 0, k: r },
});
/** A path through points; `bends` are the handles out of and into each, relative to it. */
const path = (v: Point[], closed = false, bends?: { o: Point[]; i: Point[] }) => {
  const straight = v.map((): Point => [0, 0]);
  return { ty: 'sh', ks: { a: 0, k: { i: bends?.i ?? straight, o: bends?.o ?? straight, v, c: closed } } };
};

const group = (items: object[], placing: Placing = {}) => ({ ty: 'gr', it: [...items, transform(placing)] });

/** One shape layer; what is listed first lies on top. */
const file = (width: number, height: number, frames: number, shapes: object[], end = frames) => ({
  v: '5.6.6',
  fr: 60,
  ip: 0,
  op: frames,
  w: width,
  h: height,
  assets: [],
  layers: [
    {
      ty: 4,
      ind: 1,
      nm: 'drawing',
      ip: 0,
      op: end,
      st: 0,
      sr: 1,
      bm: 0,
      ddd: 0,
      ks: {
        p: { a: 0, k: [0, 0, 0] },
        a: { a: 0, k: [0, 0, 0] },
        s: { a: 0, k: [100, 100, 100] },
        r: { a: 0, k: 0 },
        o: { a: 0, k: 100 },
      },
      shapes,
    },
  ],
});

const BRAND = '#5143D9';
const GREEN = '#35A185';
const PARTY = ['#F3C469', '#6AD482', '#BA88EC', '#F37878', '#47BAEB', '#F0A073'];

/** Draws itself within 1.1 seconds and stays. */
const drawnOn = (shapes: object[]) =>
  file(
    24,
    24,
    160,
    [
      ...shapes,
      trim({
        at: [
          [0, 0],
          [66, 100],
        ],
      }),
      stroke(BRAND, 1.5),
    ],
    264,
  );

const alert = drawnOn([
  circle(20, [12, 12]),
  path([
    [12, 8],
    [12, 12],
  ]),
  path([
    [12, 16],
    [12.01, 16],
  ]),
]);

export const animations: Record<string, object | string> = {
  'lottie-alert1': alert,
  'lottie-alert': 'lottie-alert1',
  'activity-lottie-baby-add': 'lottie-alert1',
  'activity-lottie-vaccination': 'lottie-alert1',
  'activity-lottie-medicine': 'lottie-alert1',
  'activity-lottie-success': 'lottie-alert1',
  'activity-lottie-milestone': 'lottie-alert1',
  'activity-lottie-milestone2': 'lottie-alert1',
  'activity-lottie-milestonesBG': 'lottie-alert1',
  Success1: 'lottie-alert1',
  welcome_lottie_popup: 'lottie-alert1',
  welcome_lottie_popup2: 'lottie-alert1',
  reminder: 'lottie-alert1',
  sleepTimerpulse: 'lottie-alert1',
  loadingTrippleDots: 'lottie-alert1',
  loading: 'lottie-alert1',
  empty: 'lottie-alert1',
  confetti: 'lottie-alert1',
  error: 'lottie-alert1',
  offline: 'lottie-alert1',
  maintenance: 'lottie-alert1',
};
void [GREEN, PARTY, group, fill, box];
