import type { colors } from '@/foundation/theme';

/** A drawing in one colour and two tones: `soft` parts lie under the full ones. */
export interface Shape {
  /** The drawing's own colour. */
  color: keyof typeof colors;
  /** Width and height of the drawing's square, 16 by 16 unless given. */
  box?: readonly [number, number];
  soft?: string;
  fill?: string;
  line?: string;
  lineWidth?: number;
  lineOpacity?: number;
}

const dot = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;
const box = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}z`;

const DIAPER =
  'M1.7 2.5h12.6c.6 0 1 .4 1 1 0 1.8-.1 3-.5 4.2-2.6.3-4.3 2.4-4.5 5.1 0 .6-.5 1.1-1.1 1.1H6.8c-.6 0-1.1-.5-1.1-1.1-.2-2.7-1.9-4.8-4.5-5.1-.4-1.2-.5-2.4-.5-4.2 0-.6.4-1 1-1z';
const STAR = 'M8 1.4l2 4.2 4.6.6-3.3 3.2.8 4.6L8 11.8 3.9 14l.8-4.6L1.4 6.2 6 5.6z';
const drop = (x: number, top: number, r: number) =>
  `M${x} ${top}c${r * 0.8} ${r * 1.1} ${r} ${r * 1.7} ${r} ${r * 2.2}a${r} ${r} 0 1 1 ${-2 * r} 0c0 ${-r * 0.5} ${r * 0.2} ${-r * 1.1} ${r} ${-r * 2.2}z`;
const heap = (x: number, base: number, size: number) =>
  `M${x} ${base - 2.4 * size}c${0.9 * size} ${0.2 * size} ${0.9 * size} ${0.9 * size} ${0.6 * size} ${1.1 * size}c${0.8 * size} ${0.2 * size} ${0.9 * size} ${1.3 * size} ${0.5 * size} ${1.3 * size}h${-2.2 * size}c${-0.9 * size} 0 ${-0.6 * size} ${-1.2 * size} ${0.1 * size} ${-1.3 * size}c${-0.2 * size} ${-0.5 * size} ${0.7 * size} ${-0.4 * size} ${size} ${-1.1 * size}z`;

export const shapes = {
  Calendar: {
    color: 'secondary',
    box: [18, 20],
    line: `${box(1.5, 3.5, 15, 15, 3)}M1.5 8.5h15M5.5 1.5v4M12.5 1.5v4M5.5 12.5h2M5.5 15h5`,
    lineWidth: 1.5,
    lineOpacity: 0.6,
  },
  DiaperDirty: { color: 'yellowish', soft: DIAPER, fill: heap(8, 10.8, 2.9) },
  DiaperDry: {
    color: 'softPeriwinkle',
    soft: DIAPER,
    fill: 'M8 3.5c.4 2.3 1.3 3.2 3.6 3.6C9.3 7.5 8.4 8.4 8 10.7 7.6 8.4 6.7 7.5 4.4 7.1 6.7 6.7 7.6 5.8 8 3.5z',
  },
  DiaperMixed: { color: 'pastelOlive', soft: DIAPER, fill: `${drop(5.1, 3.6, 1.5)}${heap(9.9, 9.3, 1.9)}` },
  Diaper: { color: 'yellowish', line: DIAPER, fill: `${box(2.6, 4.4, 2.6, 1.5, 0.7)}${box(10.8, 4.4, 2.6, 1.5, 0.7)}` },
  DiaperWet: { color: 'aquaBreeze', soft: DIAPER, fill: drop(8, 3.6, 2.2) },
  Event: {
    color: 'secondary',
    line: `${box(1.8, 3, 12.4, 11.5, 2.5)}M1.8 6.8h12.4M5.2 1.5v2.8M10.8 1.5v2.8`,
    fill: dot(8, 10.7, 1.4),
  },
  FeedingBottle: {
    color: 'parisGreen',
    soft: box(4.4, 6.5, 7.2, 8.7, 2.3),
    fill: 'M8 .6c-1.1 0-1.6.9-1.6 1.8 0 .7-.3 1-.9 1.4h5c-.6-.4-.9-.7-.9-1.4 0-.9-.5-1.8-1.6-1.8zM4.5 4.2h7c.4 0 .7.3.7.7v.4c0 .4-.3.7-.7.7h-7c-.4 0-.7-.3-.7-.7v-.4c0-.4.3-.7.7-.7zM4.4 9.7h7.2v3.2a2.3 2.3 0 0 1-2.3 2.3H6.7a2.3 2.3 0 0 1-2.3-2.3z',
  },
  FeedingNursing: {
    color: 'bluishCyan',
    soft: dot(11, 9.3, 2),
    line: `${dot(6, 3.7, 2.2)}${dot(11, 9.3, 2)}M1.6 14.4v-1.3c0-3 1.8-5 4.5-5 .8 0 1.4.1 1.9.4M5.4 12c1.5 2.6 6.9 3.4 9 .5`,
  },
  Feeding: {
    color: 'parisGreen',
    soft: `${box(1.2, 6.5, 6.4, 8.7, 2)}`,
    fill: `M4.4 1c-1 0-1.4.8-1.4 1.6 0 .6-.3.9-.8 1.3h4.4c-.5-.4-.8-.7-.8-1.3C5.8 1.8 5.4 1 4.4 1zM1.5 4.3h5.8c.4 0 .6.3.6.6v.5c0 .4-.2.6-.6.6H1.5c-.4 0-.6-.2-.6-.6v-.5c0-.3.2-.6.6-.6zM1.2 9.7h6.4v3.5a2 2 0 0 1-2 2H3.2a2 2 0 0 1-2-2zM12.3 1.3c1.6 0 2.6 1.5 2.6 3.3 0 1.6-.7 2.7-1.7 3.1v6.6a.9.9 0 0 1-1.8 0V7.7c-1-.4-1.7-1.5-1.7-3.1 0-1.8 1-3.3 2.6-3.3z`,
  },
  FeedingSolid: {
    color: 'greenishCyan',
    soft: 'M2.7 6.9c.2-1.9 1.7-2.9 3.2-2.7.7-1.1 3-1.3 3.8.1 1.6-.3 3.4.8 3.6 2.6z',
    fill: 'M1.6 7.7h12.8c.4 0 .6.3.6.6 0 2.7-1.6 4.9-4 5.9v.3c0 .4-.3.7-.7.7H5.7c-.4 0-.7-.3-.7-.7v-.3c-2.4-1-4-3.2-4-5.9 0-.3.2-.6.6-.6zM11.3 3.8 13 .9c.6-.8 1.9-.1 1.5.9l-1.4 2.9c-.5-.5-1.1-.8-1.8-.9z',
  },
  Growth: {
    color: 'cornflowerBlue',
    soft: `${box(1.2, 10, 3.6, 5, 1)}${box(6.2, 6.5, 3.6, 8.5, 1)}`,
    fill: `${box(11.2, 2.2, 3.6, 12.8, 1)}M1.5 6.2l4.9-4.1-1.3-.1a.6.6 0 0 1 0-1.2l3 .2c.3 0 .5.3.5.6l-.2 3a.6.6 0 0 1-1.2-.1l.1-1.4-4.9 4.1a.7.7 0 0 1-.9-1z`,
  },
  Medicine: {
    color: 'cyanBlue',
    box: [24, 24],
    soft: 'M13.1 4.1a4.8 4.8 0 0 1 6.8 6.8l-4.5 4.5-6.8-6.8z',
    fill: 'M8 9.2l6.8 6.8-3.9 3.9a4.8 4.8 0 0 1-6.8-6.8z',
  },
  Memories: {
    color: 'secondary',
    box: [23, 22],
    line: `${box(2, 2, 19, 18, 4)}${dot(7.7, 7.7, 1.8)}M2.5 17l4.8-4.3c.7-.6 1.7-.6 2.4 0l2.8 2.5 2.1-1.9c.7-.6 1.7-.6 2.4 0l3.8 3.4`,
    lineWidth: 1.5,
    lineOpacity: 0.8,
  },
  Milestone: { color: 'reddishOrange', soft: STAR, line: STAR },
  OtherBathtime: {
    color: 'tiffanyBlue',
    soft: `${dot(4.6, 5.2, 1.9)}${dot(8.4, 3.3, 1.5)}${dot(11.4, 5.6, 1.3)}`,
    fill: 'M1.5 8h13c.4 0 .7.3.7.7v.6c0 2.2-1.3 4.1-3.2 4.9l.3.7a.6.6 0 0 1-1.1.5l-.4-.9H5.2l-.4.9a.6.6 0 0 1-1.1-.5l.3-.7A5.3 5.3 0 0 1 .8 9.3v-.6c0-.4.3-.7.7-.7z',
  },
  OtherCrawling: {
    color: 'margentaRed',
    box: [24, 24],
    soft: dot(17.8, 7, 3.2),
    line: `${dot(17.8, 7, 3.2)}M14.4 11.3c-2.4-1.3-6.4-1.3-8.5.8-1.6 1.6-1.7 4-.2 5.6M5.7 17.7h4.6c.9 0 1.5-.7 1.5-1.5 0-1.1 1-1.7 2-1.5l.4.1M5.7 17.7l-3 1.5M14.4 11.3l1.9 5.2c.2.7.7 1.2 1.4 1.4l2 .6`,
    lineWidth: 1.5,
  },
  OtherIndoorplay: {
    color: 'brandy',
    soft: `${box(1, 8.7, 6.5, 6.5, 1.3)}${box(8.5, 8.7, 6.5, 6.5, 1.3)}`,
    fill: `${box(4.75, 1.2, 6.5, 6.5, 1.3)}${dot(4.25, 11.95, 1.5)}M11.75 10.2l1.7 3h-3.4z`,
  },
  OtherOutdoorplay: {
    color: 'greenishYellow',
    soft: `${dot(12.7, 3.5, 2.2)}${box(0.8, 13.8, 14.4, 1.4, 0.7)}`,
    fill: 'M6 2.8c2.1 0 3.5 1.5 3.5 3.2 1 .6 1.6 1.6 1.6 2.7 0 1.9-1.5 3.2-3.3 3.2h-1v2.1H5.2v-2.1h-1C2.4 11.9.9 10.6.9 8.7.9 7.6 1.5 6.6 2.5 6 2.5 4.3 3.9 2.8 6 2.8z',
  },
  OtherPlaytime: {
    color: 'yellowGreen',
    soft: `${dot(3.5, 4, 2.4)}${dot(12.5, 4, 2.4)}`,
    fill: `${dot(8, 8.7, 6)}${dot(5.7, 7.4, 0.9)}${dot(10.3, 7.4, 0.9)}M8 9.2c-1.7 0-2.9.8-2.9 1.9s1.2 1.9 2.9 1.9 2.9-.8 2.9-1.9-1.2-1.9-2.9-1.900z${dot(8, 10.3, 0.7)}`,
  },
  Other: {
    color: 'royalIndigo',
    soft: `${dot(11.8, 4.2, 3)}${box(1.4, 9, 5.6, 5.6, 1.4)}`,
    fill: `${box(1.4, 1.4, 5.6, 5.6, 1.4)}M11.8 8.7l.9 1.9 2 .3-1.5 1.4.4 2.1-1.8-1-1.8 1 .4-2.1-1.5-1.4 2-.3z`,
  },
  OtherScreentime: {
    color: 'moonStoneBlue',
    soft: box(4.5, 13.5, 7, 1.5, 0.75),
    fill: `${box(0.8, 2, 14.4, 10.4, 2.2)}M6.5 5.1v4.2c0 .4.4.6.7.4l3.3-2.1c.3-.2.3-.6 0-.8L7.2 4.7c-.3-.2-.7 0-.7.4z`,
  },
  OtherStorytime: {
    color: 'greenCyan',
    soft: 'M8.6 4c1.5-1.1 3.3-1.5 5.6-1.5.5 0 .8.4.8.8v8.8c0 .5-.3.8-.8.8-2.2 0-4 .4-5.6 1.5z',
    fill: 'M7.4 4C5.9 2.9 4.1 2.5 1.8 2.5c-.5 0-.8.4-.8.8v8.8c0 .5.3.8.8.8 2.2 0 4 .4 5.6 1.5z',
  },
  OtherTummytime: {
    color: 'cloverGreen',
    soft: box(0.8, 13.9, 14.4, 1.5, 0.75),
    fill: `${dot(11.7, 5.5, 3.1)}M5 7.9c1.6-.4 2.9-.2 4 .8.9.8 1.9 1.2 3.2 1.5l1.9 1.1a.95.95 0 0 1-.5 1.8H4.5A2.65 2.65 0 0 1 5 7.9z`,
    line: 'M3.7 10.2L2.1 6.8',
    lineWidth: 1.9,
  },
  Pumping: {
    color: 'tealishBlue',
    soft: box(1.7, 8.2, 7.4, 7, 2),
    fill: 'M3.2 3.5c0-.7.5-1.2 1.2-1.2h4.3L13.9.9c.6-.2 1.1.2 1.1.8v5.8c0 .6-.5 1-1.1.8L8.7 6.9H8v.6H2.8c-.4 0-.6-.3-.6-.7 0-.4.2-.7.6-.7h.4zM1.7 11.2h7.4v2a2 2 0 0 1-2 2H3.7a2 2 0 0 1-2-2z',
  },
  Sleep: {
    color: 'dusk',
    fill: 'M6 2c.5-.2 1 .3.7.8a5.3 5.3 0 0 0 6.9 7.2c.5-.2 1 .2.8.7A6.7 6.7 0 1 1 6 2z',
    soft: 'M10.3 1.4h3.5c.6 0 .9.7.5 1.1l-2 2.4h1.5a.7.7 0 0 1 0 1.4h-3c-.6 0-.9-.7-.5-1.1l2-2.4h-2a.7.7 0 0 1 0-1.4z',
  },
  Symptoms: {
    color: 'blueKoi',
    box: [15, 16],
    soft: drop(13, 0.6, 1.5),
    fill: `${dot(7, 9, 6.3)}${dot(4.8, 7.9, 0.95)}${dot(9.2, 7.9, 0.95)}M7 10.4c-1.6 0-2.7.8-3.1 1.7-.2.6.5 1.1 1 .6.5-.5 1.2-.8 2.1-.8s1.6.3 2.1.8c.5.5 1.2 0 1-.6-.4-.9-1.5-1.7-3.1-1.7z`,
  },
  Teething: {
    color: 'turquoiseBlue',
    fill: 'M8 3C7 2.2 5.8 1.3 4.5 1.3 2.5 1.3 1.2 2.9 1.2 5c0 1.8.8 3 1.2 4.5.4 1.6.4 5.3 2.1 5.3 1.7 0 1.2-4.5 3.5-4.5s1.8 4.5 3.5 4.5c1.7 0 1.7-3.7 2.1-5.3.4-1.5 1.2-2.7 1.2-4.5 0-2.1-1.3-3.7-3.3-3.7C10.2 1.3 9 2.2 8 3z',
  },
  Temperature: {
    color: 'salmonPink',
    soft: 'M7 .8a2.8 2.8 0 0 0-2.8 2.8v5a4.1 4.1 0 1 0 5.6 0v-5A2.8 2.8 0 0 0 7 .8z',
    fill: 'M7 4.4c.5 0 .9.4.9.9v4a2.5 2.5 0 1 1-1.8 0v-4c0-.5.4-.9.9-.9zM11.9 2.3h2a.6.6 0 0 1 0 1.3h-2a.6.6 0 0 1 0-1.3zM11.9 5h1.2a.6.6 0 0 1 0 1.3h-1.2a.6.6 0 0 1 0-1.3z',
  },
  Vaccination: {
    color: 'palePurple',
    soft: 'M7.5 6.1l2.4 2.4-3.7 3.7c-.7.7-1.7.7-2.4 0s-.7-1.7 0-2.4z',
    line: 'M11.9 1.4l2.7 2.7M13.2 2.8l-2.1 2.1M9.3 2.9l3.8 3.8M10.2 3.7L3.8 9.8c-.7.7-.7 1.7 0 2.4s1.7.7 2.4 0l6.1-6.4M3.7 12.3l-2.3 2.3M7.5 6.1l1.3 1.3',
  },
} as const satisfies Record<string, Shape>;

export type DrawingName = keyof typeof shapes;
