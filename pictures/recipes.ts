import { ink } from './art';
import type { Recipe, Scene } from './compose';

/** A recipe, or the key of the picture that this one looks like. */
export type Table = Record<string, Recipe | Scene | string>;

/** The colour as it shows on white at the given strength. */
export function tint(color: string, strength = 0.16): string {
  const mixed = [1, 3, 5].map((at) => 255 + (Number.parseInt(color.slice(at, at + 2), 16) - 255) * strength);
  return `#${mixed.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`;
}

type More = Partial<Recipe>;

export const glyph = (name: string, more?: More): Recipe => ({ glyph: name, ...more });
export const own = (art: string, more?: More): Recipe => ({ art, ...more });
export const line = (name: string, color = ink, more?: More): Recipe => ({ line: name, color, ...more });
export const solid = (name: string, color: string): Recipe => ({ line: name, color, fill: color });

/** On a tile or a disc in a tint of the colour. */
export const tile = (subject: Recipe, color: string): Recipe => ({ size: 0.68, ...subject, on: tint(color) });
export const disc = (subject: Recipe, color: string, strength?: number): Recipe => ({
  ...subject,
  on: tint(color, strength),
  shape: 'round',
});

/** Crossed out, low at the right. */
export const no: Recipe = { line: 'x', color: '#ffffff', stroke: 4, on: '#f04e4e', shape: 'round', size: 0.7 };
export const sign = (name: string, on: string): Recipe => ({
  line: name,
  color: '#ffffff',
  stroke: 3.4,
  on,
  shape: 'round',
  size: 0.7,
});
