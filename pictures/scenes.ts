import { brand } from './art';
import type { Recipe, Scene } from './compose';
import { tint } from './recipes';

const circle = (x: number, y: number, r: number, color: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"${opacity < 1 ? ` fill-opacity="${opacity}"` : ''}/>`;
const sheet = (width: number, height: number, color: string, r = 0) =>
  `<rect width="${width}" height="${height}" rx="${r}" fill="${color}"/>`;

/** A white disc that floats: its shadow fades out below it. */
const disc = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y + r * 0.14}" r="${r * 1.24}" fill="url(#shadow)"/>${circle(x, y, r, '#fff')}`;
const shadow = (color: string) =>
  `<radialGradient id="shadow"><stop offset=".72" stop-color="${color}" stop-opacity=".2"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`;

/** One thing in the middle, others around it, each on a white disc: the app's way to open a subject. */
export function around(main: Recipe, others: Recipe[], color = brand, back?: string): Scene {
  const places = [
    [62, 78, 58],
    [270, 62, 62],
    [56, 236, 62],
    [280, 222, 58],
    [166, 300, 48],
  ] as const;
  const discs = others.map((_, at) => {
    const [x, y, size] = places[at]!;
    return disc(x, y, size / 2 + 2);
  });
  return {
    width: 340,
    height: 330,
    back: `${back ?? circle(168, 160, 150, tint(color, 0.12))}${shadow(color)}${disc(168, 158, 93)}${discs.join('')}`,
    items: [
      { ...main, x: 168, y: 158, width: 118 },
      ...others.map((item, at) => {
        const [x, y, size] = places[at]!;
        return { ...item, x, y, width: size * 0.6 };
      }),
    ],
  };
}

/** For a list that holds nothing yet: the thing in a soft cloud, with something small beside it. */
export function empty(main: Recipe, beside?: Recipe, color = brand): Scene {
  return {
    width: 240,
    height: 150,
    back: `<path fill="${tint(color, 0.1)}" d="M38 118a34 34 0 0 1 6-67 52 52 0 0 1 97-17 40 40 0 0 1 62 32 27 27 0 0 1-4 52z"/>${circle(28, 34, 4, color, 0.3)}${circle(214, 40, 5, color, 0.25)}${circle(196, 22, 3, color, 0.35)}<rect x="52" y="128" width="136" height="5" rx="2.5" fill="${tint(color, 0.16)}"/>`,
    items: [{ ...main, x: 118, y: 82, width: 84 }, ...(beside ? [{ ...beside, x: 172, y: 102, width: 40 }] : [])],
  };
}

/** A calm ground for texts and controls, with soft shapes towards its edges. */
export function ground(
  width: number,
  height: number,
  color: string,
  over: string,
  r = 0,
  items: Scene['items'] = [],
): Scene {
  const unit = Math.min(width, height);
  return {
    width,
    height,
    back: `<clipPath id="a">${sheet(width, height, '#fff', r)}</clipPath><g clip-path="url(#a)">${sheet(width, height, color)}${circle(width * 0.94, height * 0.08, unit * 0.42, over, 0.35)}${circle(width * 0.06, height * 0.98, unit * 0.5, over, 0.28)}${circle(width * 0.8, height * 1.02, unit * 0.2, over, 0.3)}</g>`,
    items,
  };
}

const PARTY = ['#f3c469', '#6ad482', '#ba88ec', '#f37878', '#47baeb', '#f0a073'];

/** Confetti near the edges, the same at every run. */
export function confetti(width: number, height: number, count: number): string {
  return Array.from({ length: count }, (_, at) => {
    const turn = at * 2.4;
    const x = width * (0.5 + 0.46 * Math.cos(turn) * (0.8 + 0.2 * Math.sin(at * 5)));
    const y = height * (0.5 + 0.47 * Math.sin(turn) * (0.85 + 0.15 * Math.cos(at * 3)));
    const size = 5 + (at % 3) * 2;
    const color = PARTY[at % PARTY.length]!;
    const [left, top] = [Math.round(x), Math.round(y)];
    return at % 2
      ? circle(left, top, size / 2, color)
      : `<rect x="${left}" y="${top}" width="${size}" height="${size * 0.6}" rx="1" fill="${color}" transform="rotate(${(at * 47) % 180} ${left} ${top})"/>`;
  }).join('');
}
