import { FOODS } from '@contract/rules/foods';
import { picture } from '../files/pictures';

export const foods = Object.entries(FOODS).flatMap(([kind, lines]) =>
  lines.map((line) => {
    const [names = '', glyph] = line.split(': ');
    return { kind, name: names.split(', ')[0]!, photo: glyph ? picture({ glyph }) : undefined };
  }),
);
