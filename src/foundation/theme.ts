import { Dimensions, Platform } from 'react-native';
import { letterSize } from '@/platform/letters';
import { palette } from './palette';

/** The screen that all sizes are given for. */
const DESIGN = { width: 390, height: 844 };
const COLUMN = 430;

const page = Dimensions.get('window');
const inBrowser = Platform.OS === 'web';

/** In a browser the app stands in a column of phone width, and every size comes from that column. */
export const SCREEN_WIDTH = inBrowser ? Math.min(page.width || DESIGN.width, COLUMN) : page.width;
export const SCREEN_HEIGHT = page.height || DESIGN.height;

// Small screens and zoomed pages keep letters legible and targets large enough for a thumb.
const within = (low: number, scale: number, high: number) => Math.min(high, Math.max(low, scale));
const acrossScale = within(0.82, SCREEN_WIDTH / DESIGN.width, 2);
const downScale = within(0.92, SCREEN_HEIGHT / DESIGN.height, inBrowser ? 1 : 1.6);

export const RfW = (length: number) => length * acrossScale;
export const RfH = (length: number) => length * downScale;
export const responsiveFontSize = (size: number) => size * downScale;

/** How much larger letters are than the layout expects: by a setting, or on a page that was zoomed in. */
export const LETTER_SCALE = letterSize * Math.max(1, (0.8 * DESIGN.width) / SCREEN_WIDTH);

const NAMED: Record<string, string> = {
  red: '#FF0000',
  orange: '#FFA500',
  green: '#008000',
  white: '#FFFFFF',
  black: '#000000',
};

function channels(colour: string): [number, number, number] | undefined {
  const text = (NAMED[colour?.toLowerCase?.()] ?? colour ?? '').trim();
  const functional = /^rgba?\(\s*(\d+)[\s,]+(\d+)[\s,]+(\d+)/i.exec(text);
  if (functional) return [Number(functional[1]), Number(functional[2]), Number(functional[3])];
  const digits = /^#([0-9a-f]{3}|[0-9a-f]{6}|[0-9a-f]{8})$/i.exec(text)?.[1];
  if (!digits) return undefined;
  const full = digits.length === 3 ? [...digits].map((digit) => digit + digit).join('') : digits;
  return [0, 2, 4].map((at) => Number.parseInt(full.slice(at, at + 2), 16)) as [number, number, number];
}

/** The colour at the given opacity, whatever opacity it had. A colour that can't be read shows as nothing. */
export function getColorWithOpacity(colour: string, opacity = 1): string {
  const rgb = channels(colour);
  return rgb ? `rgba(${rgb.join(', ')}, ${opacity})` : palette.transparent;
}

export const colors = {
  ...palette,
  formLabelColor: getColorWithOpacity(palette.secondary, 0.6),
  authFormPlaceHolderColor: getColorWithOpacity(palette.secondary, 0.6),
  formBorderColor: getColorWithOpacity(palette.secondary, 0.1),
  formSeperatorColor: getColorWithOpacity(palette.secondary, 0.1),
  formPrimaryBorderColor: getColorWithOpacity(palette.primary, 0.15),
};

export const fonts = {
  fontRegular: 'Outfit-Regular',
  fontMedium: 'Outfit-Medium',
  fontSemibold: 'Outfit-SemiBold',
  fontBold: 'Outfit-Bold',
} as const;

type Sizes<Prefix extends string> = Readonly<Record<`${Prefix}${number}`, number>>;
const scaled = <Prefix extends string>(prefix: Prefix, scale: (n: number) => number, sizes: string) =>
  Object.fromEntries(sizes.split(' ').map((n) => [prefix + n, scale(Number(n))])) as Sizes<Prefix>;

export const HEIGHT = scaled(
  'H',
  RfH,
  '0 1 2 3 5 8 10 12 14 16 18 19 20 22 24 26 28 30 32 34 36 38 40 42 44 46 48 49 50 52 54 56 58 60 64 68 70 72 74 76 78 80 84 86 88 90 94 98 100 110 112 120 124 126 130 140 146 150 154 158 160 170 176 180 192 200 204 216 228 236 238 250 256 260 280 300 376 400 488 530 554',
);
export const WIDTH = scaled(
  'W',
  RfW,
  '0 3 5 8 10 12 14 16 18 19 20 22 24 26 28 30 32 34 36 38 40 42 44 46 48 50 52 54 56 58 60 62 66 68 70 72 74 76 80 82 84 86 90 96 98 100 110 120 124 130 138 144 150 152 160 162 164 172 194 198 200 240 258 260 268 270 280 300 336 342 344 346 360 376',
);
export const FontSize = scaled(
  '',
  responsiveFontSize,
  '10 11 12 13 14 15 16 17 18 19 20 21 22 23 24 25 26 28 30 36 40',
);

/** The shades that make the look: use these for new screens, the palette for colours with a name of their own. */
export const tones = {
  /** Captions and hints; still 4.5 to 1 on white. */
  quiet: getColorWithOpacity(palette.secondary, 0.7),
  faint: getColorWithOpacity(palette.secondary, 0.45),
  edge: getColorWithOpacity(palette.secondary, 0.1),
  fieldEdge: getColorWithOpacity(palette.secondary, 0.16),
  separator: getColorWithOpacity(palette.secondary, 0.08),
  bone: '#E9E8F0',
  /** Behind the tabs and segments of which one stands out. */
  trough: '#EFEDFB',
  tint: getColorWithOpacity(palette.primary, 0.08),
  ring: getColorWithOpacity(palette.primary, 0.16),
  dim: 'rgba(28, 27, 38, 0.5)',
  danger: palette.red,
  good: '#23765F',
  warning: '#B36B00',
} as const;
