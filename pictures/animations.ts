/** Lottie files, written as data: times in frames at 60 a second. */

type Point = [number, number];
type Value = number | number[];
/** A value, or its course: [frame, value] in order, eased between. */
type Course = Value | { at: [frame: number, value: Value][] };

const list = (value: Value) => (Array.isArray(value) ? value : [value]);

/** Moves start gently and settle softly. */
function course(value: Course, k: 'soft' | 'drawn' = 'soft') {
  if (typeof value === 'number' || Array.isArray(value)) return { a: 0, k: value };
  // These are the handles of the easing curve between two keys, as shares of time (x) and of the
  // change (y). With y at 0 on leaving and 1 on arriving, motion comes to rest at each key, so a
  // middle key is a brief stop.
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
  // The last key gets no handles, as nothing follows it. Frames must rise from key to key; nothing
  // here sorts them.
  const last = value.at.length - 1;
  return {
    a: 1,
    k: value.at.map(([t, s], index) => (index < last ? { t, s: list(s), o: out, i: into } : { t, s: list(s) })),
  };
}

/**
 * Lottie colours run from 0 to 1: '#5143D9' splits into 81, 67 and 217 and gives [0.318, 0.263,
 * 0.851]. All six digits are needed, since a short '#fff' would leave the last slice empty and
 * yield NaN.
 */
const rgb = (hex: string) =>
  [1, 3, 5].map((at) => Math.round((Number.parseInt(hex.slice(at, at + 2), 16) / 255) * 1000) / 1000);

interface Placing {
  at?: Course;
  scale?: Course;
  turn?: Course;
  opacity?: Course;
}

/**
 * The anchor stays at [0, 0], so a group scales and turns round its own origin. Shapes that are to
 * move are therefore drawn about [0, 0] and put in place by `at`; one drawn off centre would swing
 * as it turns.
 */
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
/**
 * It cuts the paths listed before it, so it must follow them. With `m: 1` the cut applies to them
 * all at once, and the paths of one drawing grow together.
 */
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

/**
 * The transform closes the list, and a fill or stroke paints the shapes before it, so callers put
 * shapes first.
 */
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
const WHITE = '#FFFFFF';
const PARTY = ['#F3C469', '#6AD482', '#BA88EC', '#F37878', '#47BAEB', '#F0A073'];
/**
 * It goes round the list when `at` runs past the end: with six colours, 7 gives the second. An
 * empty list would give undefined in spite of the `!`.
 */
const pick = <Item>(items: readonly Item[], at: number) => items[at % items.length]!;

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

/**
 * The last path is just 0.01 long; the round ends of the stroke turn it into a dot 1.5 wide.
 */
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

const TICK = path([
  [-14, 1],
  [-4, 11],
  [15, -10],
]);
/**
 * The path goes from the tip up the left side to the notch and down the right, with y growing
 * downwards. heart(10) has its tip at [0, 10] and its notch at [0, -4]. The handles mirror each
 * other, so a change on one side needs its twin.
 */
const heart = (r: number) =>
  path(
    [
      [0, r],
      [-r, -0.25 * r],
      [0, -0.4 * r],
      [r, -0.25 * r],
    ],
    true,
    {
      o: [
        [-0.5 * r, -0.4 * r],
        [0, -0.8 * r],
        [0.2 * r, -0.6 * r],
        [0, 0.5 * r],
      ],
      i: [
        [0.5 * r, -0.4 * r],
        [0, 0.5 * r],
        [-0.2 * r, -0.6 * r],
        [0, -0.8 * r],
      ],
    },
  );
/**
 * `tenth` is a constant declared further down, which works because `star` first runs after that
 * line, through `twinkles` in `medicine`. A top-level call above it would throw.
 */
const star = (r: number, points = 5, inner = 0.5) =>
  path(
    Array.from({ length: points * 2 }, (_, at): Point => {
      // Even corners lie on the outer circle, odd ones on the inner, clockwise from the top. For
      // star(52), corner 0 is [0, -52]; corner 1, at 36 degrees and 26 from the middle, is [15.3,
      // -21].
      const [turn, out] = [(at * Math.PI) / points, at % 2 ? r * inner : r];
      return [tenth(out * Math.sin(turn)), tenth(-out * Math.cos(turn))];
    }),
    true,
  );
const tenth = (value: number) => Math.round(value * 10) / 10;

/** Springs up from nothing at `from`. */
const pops = (from: number, size = 100): Course => ({
  at: [
    [from, [0, 0]],
    [from + 18, [size * 1.12, size * 1.12]],
    [from + 28, [size, size]],
  ],
});

/** Small things that fly out of the middle and fade. */
const burst = (x: number, y: number, reach: number, from: number, count = 10) =>
  Array.from({ length: count }, (_, at) => {
    const turn = (at / count) * 2 * Math.PI + 0.3;
    const far = reach * (at % 2 ? 1 : 0.8);
    const end: Point = [Math.round(x + far * Math.cos(turn)), Math.round(y + far * Math.sin(turn))];
    // Callers list the burst after their main shape, so the pieces come out from under it. They
    // fly for 34 frames, begin to fade at 30 and are gone 70 after `from`.
    return group([at % 2 ? circle(6) : box(8, 5, 1.5), fill(pick(PARTY, at))], {
      at: {
        at: [
          [from, [x, y]],
          [from + 34, end],
        ],
      },
      turn: at * 40,
      opacity: {
        at: [
          [from, 100],
          [from + 30, 100],
          [from + 70, 0],
        ],
      },
    });
  });

const twinkles = (places: Point[], frames: number) =>
  places.map((at, index) => {
    // Stars start 18 frames apart: 10, 28, 46. The last key is capped at `frames`, but the keys
    // stay in order just while start + 24 is below that; with 150 frames this holds for seven
    // places.
    const start = 10 + index * 18;
    return group([star(9, 4, 0.35), fill(pick(PARTY, index * 2))], {
      at,
      scale: {
        at: [
          [start, [0, 0]],
          [start + 24, [100, 100]],
          [Math.min(start + 60, frames), [0, 0]],
        ],
      },
    });
  });

const saved = file(155, 133, 180, [
  group(
    [
      TICK,
      trim({
        at: [
          [22, 0],
          [46, 100],
        ],
      }),
      stroke(WHITE, 6),
    ],
    { at: [78, 66] },
  ),
  group([circle(74), fill('#35A185')], { at: [78, 66], scale: pops(0) }),
  ...burst(78, 66, 58, 14),
]);

/** Falls once over the whole card or screen. */
const confetti = file(
  390,
  844,
  170,
  Array.from({ length: 30 }, (_, at) => {
    // Remainders scatter the pieces without chance, so the file comes out the same each time.
    // Piece 3 gives 411 % 364 = 47 and starts at x 61; x stays from 14 to 377, inside the width of
    // 390.
    const x = 14 + ((at * 137) % 364);
    const start = (at * 7) % 40;
    const drift = ((at * 53) % 80) - 40;
    // The fall runs from y -20 to 870, beyond the height of 844 at both ends, so pieces enter and
    // leave unseen. Circles get no turn, as it wouldn't show on them.
    return group([at % 3 ? box(10, 6, 1.5) : circle(7), fill(pick(PARTY, at))], {
      at: {
        at: [
          [start, [x, -20]],
          [start + 128, [x + drift, 870]],
        ],
      },
      turn:
        at % 3
          ? {
              at: [
                [start, at * 30],
                [start + 128, at * 30 + 300],
              ],
            }
          : 0,
    });
  }),
);

const rocks = (frames: number, by: number): Course => ({
  at: [
    [0, -by],
    [frames / 2, by],
    [frames, -by],
  ],
});

/**
 * The pill is built upright about the origin and tilted as one. The points of either half begin
 * with its flat edge, because `round` puts its curves on the third to fifth points.
 */
const medicine = file(200, 200, 150, [
  ...twinkles(
    [
      [42, 56],
      [160, 62],
      [150, 150],
    ],
    150,
  ),
  group(
    [
      group([box(12, 34, 6), fill('#FFFFFF')], { at: [-16, -30], opacity: 60 }),
      group([
        path(
          [
            [-32, 0],
            [32, 0],
            [32, 34],
            [0, 66],
            [-32, 34],
          ],
          true,
          round(32, 1),
        ),
        fill('#FFE9DB'),
      ]),
      group([
        path(
          [
            [32, 0],
            [-32, 0],
            [-32, -34],
            [0, -66],
            [32, -34],
          ],
          true,
          round(32, -1),
        ),
        fill('#F0A073'),
      ]),
    ],
    {
      at: [100, 100],
      turn: {
        at: [
          [0, 32],
          [75, 48],
          [150, 32],
        ],
      },
    },
  ),
]);

/** The handles that make a half circle of a pill's end. */
function round(r: number, way: 1 | -1) {
  // 0.55 of the radius is the usual handle length for a quarter circle. For r 32 it is 17.6: the
  // path leaves [32, 34] straight down, passes [0, 66] level and reaches [-32, 34] from below. A
  // `way` of -1 flips this for the upper half.
  const k = tenth(r * 0.55) * way;
  const none: Point = [0, 0];
  return { o: [none, none, [0, k], [-k, 0], none] as Point[], i: [none, none, none, [k, 0], [0, k]] as Point[] };
}

/**
 * The syringe is drawn lying flat, needle to the left, then turned by -45, which brings the tip
 * from [-66, 0] to about [53, 147]. The plunger slides in by 12 and is back at frame 150, so a
 * repeat shows no jump.
 */
const vaccination = file(200, 200, 150, [
  ...twinkles(
    [
      [40, 60],
      [156, 48],
      [160, 150],
    ],
    150,
  ),
  group(
    [
      group([
        path([
          [-8, -14],
          [-8, -4],
        ]),
        path([
          [8, -14],
          [8, -4],
        ]),
        stroke('#FFFFFF', 3),
      ]),
      group([box(74, 30, 6), fill('#BA88EC')], { at: [0, 0] }),
      group([box(8, 44, 4), fill('#8357D2')], { at: [42, 0] }),
      group(
        [
          path([
            [0, 0],
            [26, 0],
          ]),
          path([
            [26, -14],
            [26, 14],
          ]),
          stroke('#8357D2', 7),
        ],
        {
          at: {
            at: [
              [20, [58, 0]],
              [90, [46, 0]],
              [150, [58, 0]],
            ],
          },
        },
      ),
      group([
        path([
          [-38, 0],
          [-66, 0],
        ]),
        stroke('#9AA3B8', 4),
      ]),
    ],
    { at: [100, 100], turn: -45 },
  ),
]);

const milestone = file(200, 200, 150, [
  group([star(52), fill('#F9C23C'), stroke('#F9C23C', 12)], { at: [100, 104], scale: pops(0), turn: rocks(150, 5) }),
  ...burst(100, 100, 84, 12, 12),
]);

/**
 * This list and the next two are read with the same `look`, so entries at one index belong
 * together and a new look needs one in all three.
 */
const SKINS = ['#F3C8AD', '#C68D7B', '#EEBFAA', '#966661', '#FFD7C2'];
const HAIRS = ['#593B39', '#2B2B2E', '#A56A3B', '#1F1B1B', '#E0B25A'];
const CLOTHES = ['#7A97E0', '#F0A073', '#6AD482', '#BA88EC', '#F37FB0'];

type Mood = 'rocks' | 'sleeps' | 'laughs' | 'looks';

/** A baby's head in a collar, on a square of 200. */
function babyFace(look: number, mood: Mood, frames: number) {
  const hair = pick(HAIRS, look);
  const asleep = mood === 'sleeps';
  const eye = (x: number) =>
    asleep || mood === 'laughs'
      ? group(
          [
            path(
              [
                [-7, 0],
                [7, 0],
              ],
              false,
              arc(asleep ? 5 : -5),
            ),
            stroke('#402A32', 3.5),
          ],
          { at: [x, 4] },
        )
      : group([circle(10), fill('#402A32')], {
          at:
            mood === 'looks'
              ? {
                  at: [
                    [0, [x - 4, 4]],
                    [frames / 2, [x + 4, 4]],
                    [frames, [x - 4, 4]],
                  ],
                }
              : [x, 4],
        });
  const mouth = asleep
    ? [circle(9), fill('#A3434F')]
    : [
        path(
          [
            [-11, 0],
            [11, 0],
          ],
          false,
          arc(9),
        ),
        stroke('#A3434F', 4),
      ];
  // The order is the stacking, front to back: hair, eyes, mouth, cheeks, head with ears, clothes.
  // The head thus covers the top of the collar.
  return group(
    [
      group([
        path(
          [
            [2, -44],
            [10, -60],
          ],
          false,
          {
            o: [
              [-16, -6],
              [0, 0],
            ],
            i: [
              [0, 0],
              [14, -2],
            ],
          },
        ),
        stroke(hair, 7),
      ]),
      eye(-20),
      eye(20),
      group(mouth, { at: [0, 24] }),
      group([circle(15, [-33, 19]), circle(15, [33, 19]), fill('#F08C8C')], { opacity: 45 }),
      group([circle(102), circle(22, [-51, 6]), circle(22, [51, 6]), fill(pick(SKINS, look))]),
      group([box(84, 60, 28), fill(pick(CLOTHES, look))], { at: [0, 62] }),
    ],
    {
      at:
        mood === 'laughs'
          ? {
              at: [
                [0, [100, 96]],
                [frames / 4, [100, 88]],
                [frames / 2, [100, 96]],
                [frames, [100, 96]],
              ],
            }
          : [100, 94],
      turn: mood === 'rocks' ? rocks(frames, 7) : 0,
      scale: asleep
        ? {
            at: [
              [0, [100, 100]],
              [frames / 2, [103, 103]],
              [frames, [100, 100]],
            ],
          }
        : [100, 100],
    },
  );
}

/**
 * These are handles for a path of two points. The middle sinks by three quarters of `bend`: arc(9)
 * hangs 6.75 down, and a negative `bend` arches up.
 */
const arc = (bend: number) => ({
  o: [
    [4, bend],
    [0, 0],
  ] as Point[],
  i: [
    [0, 0],
    [-4, bend],
  ] as Point[],
});

/**
 * The shape is unseen before `start` and after start + 70, so that sum must fit in the file's
 * frames or the fade is cut short; in `babies`, 40 + 70 fits 120.
 */
const rising = (shape: object, color: string, x: number, start: number) =>
  group([shape, fill(color)], {
    at: {
      at: [
        [start, [x, 70]],
        [start + 70, [x + 8, 22]],
      ],
    },
    opacity: {
      at: [
        [start, 0],
        [start + 20, 100],
        [start + 70, 0],
      ],
    },
  });

const MOODS: Mood[] = ['rocks', 'sleeps', 'laughs', 'looks'];

/** Twenty babies, so that the one who waits meets another at every hour. */
export const babies = Array.from({ length: 20 }, (_, at) => {
  // The mood goes by at % 4, the look by the row of four plus that same number. Baby 19 has look 4
  // + 3 = 7, which `pick` brings to 2. Within one mood the five looks differ, so no two babies are
  // alike.
  const mood = pick(MOODS, at);
  const sign = mood === 'sleeps' ? star(7, 4, 0.4) : mood === 'laughs' ? heart(8) : circle(9);
  return file(200, 200, 120, [
    rising(sign, pick(PARTY, at), 164, 0),
    rising(sign, pick(PARTY, at + 2), 30, 40),
    babyFace(Math.floor(at / 4) + (at % 4), mood, 120),
  ]);
});

const newBaby = file(200, 200, 150, [
  rising(heart(11), '#F37878', 160, 10),
  rising(heart(9), '#F0A073', 34, 34),
  rising(heart(8), '#BA88EC', 170, 66),
  babyFace(1, 'rocks', 150),
]);

/**
 * The wave starts at 40 percent of 20, which is 8, the size of the still dot over it. It has faded
 * at frame 80, leaving 10 frames of rest.
 */
const pulse = file(24, 24, 90, [
  group([circle(8), fill('#F37878')], { at: [12, 12] }),
  group([circle(20), fill('#F37878')], {
    at: [12, 12],
    scale: {
      at: [
        [0, [40, 40]],
        [80, [100, 100]],
      ],
    },
    opacity: {
      at: [
        [0, 60],
        [80, 0],
      ],
    },
  }),
]);

/**
 * The dots lag 12 frames behind one another. The third is back at rest at 66, so all are small and
 * pale when the 90 frames begin again.
 */
const dots = file(
  200,
  20,
  90,
  [0, 1, 2].map((at) =>
    group([circle(9), fill(BRAND)], {
      at: [80 + at * 20, 10],
      scale: {
        at: [
          [at * 12, [70, 70]],
          [at * 12 + 20, [115, 115]],
          [at * 12 + 42, [70, 70]],
        ],
      },
      opacity: {
        at: [
          [at * 12, 40],
          [at * 12 + 20, 100],
          [at * 12 + 42, 40],
        ],
      },
    }),
  ),
);

const loading = file(80, 80, 72, [
  group([circle(48), { ty: 'tm', s: { a: 0, k: 0 }, e: { a: 0, k: 28 }, o: { a: 0, k: 0 }, m: 1 }, stroke(BRAND, 6)], {
    at: [40, 40],
    turn: {
      at: [
        [0, 0],
        [72, 360],
      ],
    },
  }),
  group([circle(48), stroke('#E4E1FF', 6)], { at: [40, 40] }),
]);

/** Every animation by its key; a text names the key whose file it shares. */
export const animations: Record<string, object | string> = {
  'activity-lottie-baby-add': newBaby,
  'activity-lottie-vaccination': vaccination,
  'activity-lottie-medicine': medicine,
  'activity-lottie-success': saved,
  'activity-lottie-milestone': milestone,
  'activity-lottie-milestone2': 'activity-lottie-milestone',
  'activity-lottie-milestonesBG': confetti,
  'lottie-alert': 'lottie-alert1',
  'lottie-alert1': alert,
  Success1: 'activity-lottie-success',
  welcome_lottie_popup: drawnOn([
    path(
      [
        [12, 20],
        [3, 9.5],
        [12, 7.5],
        [21, 9.5],
      ],
      true,
      {
        o: [
          [-3, -2.5],
          [0, -5.5],
          [2, -3],
          [0, 4],
        ],
        i: [
          [3, -2.5],
          [0, 4],
          [-2, -3],
          [0, -5.5],
        ],
      },
    ),
  ]),
  welcome_lottie_popup2: 'welcome_lottie_popup',
  reminder: 'activity-lottie-milestonesBG',
  sleepTimerpulse: pulse,
  loadingTrippleDots: dots,
  loading,
  confetti: 'activity-lottie-milestonesBG',
};
