import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases: Record<string, { parent: string }>;
}

const find = createRequire(import.meta.url).resolve;
const read = (set: string): IconSet => JSON.parse(readFileSync(find(`@iconify-json/${set}/icons.json`), 'utf8'));
const flat = read('fluent-emoji-flat');
const thin = read('lucide');

function body(set: IconSet, name: string): string {
  const found = set.icons[name] ?? set.icons[set.aliases[name]?.parent ?? ''];
  if (!found) throw new Error(`No icon is called "${name}"`);
  return found.body;
}

/** The inside of a flat colour glyph, on a square of 32. */
export const glyphBody = (name: string) => body(flat, name);

const attributes = (tag: string) =>
  Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name!, value!]));

const ellipse = (cx: number, cy: number, rx: number, ry: number) =>
  `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;

function rectangle(x: number, y: number, width: number, height: number, r: number) {
  if (!r) return `M${x} ${y}h${width}v${height}h${-width}z`;
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  const [across, down] = [width - 2 * r, height - 2 * r];
  return `M${x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}z`;
}

/** A path that still means the same behind another one: a leading "m" counts from that one's end. */
const alone = (path: string) =>
  path.replace(/^m\s*(-?[\d.]+)[\s,]*(-?[\d.]+)[\s,]*(?=([-\d.])?)/, (_, x, y, more) => `M${x} ${y}${more ? 'l' : ''}`);

/** A thin line icon as the one path that draws it, on a square of 24. */
export function linePath(name: string): string {
  return [...body(thin, name).matchAll(/<(path|circle|ellipse|rect|line|polyline|polygon)\b[^>]*>/g)]
    .map(([tag, shape]) => {
      const all = attributes(tag);
      const n = (key: string) => Number(all[key] ?? 0);
      if (shape === 'path') return alone(all.d!);
      if (shape === 'circle') return ellipse(n('cx'), n('cy'), n('r'), n('r'));
      if (shape === 'ellipse') return ellipse(n('cx'), n('cy'), n('rx'), n('ry'));
      if (shape === 'rect') return rectangle(n('x'), n('y'), n('width'), n('height'), n('rx') || n('ry'));
      if (shape === 'line') return `M${n('x1')} ${n('y1')}L${n('x2')} ${n('y2')}`;
      return `M${all.points}${shape === 'polygon' ? 'z' : ''}`;
    })
    .join('');
}
