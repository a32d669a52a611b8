import { join } from 'node:path';
import { packs, things } from './art';
import { compose, type Recipe } from './compose';
import { png } from './raster';
import { disc, glyph, own, sign } from './recipes';
import { recipeOf } from './tables';
import { replace, write } from './written';

/** Pictures that the server hands out, because its lists name them. */
const TARGET = join(import.meta.dirname, '../server/content/pictures');

const SKINS = {
  light: '#f4c6ad',
  'medium-light': '#e4b29a',
  medium: '#bb806e',
  'medium-dark': '#8b5c56',
  dark: '#4e3233',
};
type Skin = keyof typeof SKINS;

/** Head and shoulders, resting on the lower edge. */
const person = (who: string, skin: Skin, shirt: string, collar: string): Recipe => ({
  art: `<path fill="${shirt}" d="M2.5 32c0-6.5 5-9.5 9.5-9.5h8c4.5 0 9.5 3 9.5 9.5z"/><path fill="${collar}" d="M10.5 22.5h11c0 3.5-2.5 5.5-5.5 5.5s-5.5-2-5.5-5.5z"/><path fill="${SKINS[skin]}" d="M12.5 19h7v3.7c0 2-1.5 3.3-3.5 3.3s-3.5-1.3-3.5-3.3z"/>`,
  over: glyph(`${who}-${skin}`, { size: 0.74 }),
  overY: 13,
});

const MEN = [
  person('man', 'medium-light', '#7a97e0', '#5d7bcb'),
  person('man-beard', 'medium', '#35a185', '#288069'),
  person('man-curly-hair', 'dark', '#f3c469', '#d9a544'),
  person('man-red-hair', 'light', '#504f8b', '#3d3c70'),
  person('man-bald', 'medium-dark', '#f0a073', '#d98252'),
  person('boy', 'medium', '#f37878', '#d95c5c'),
  person('man-white-hair', 'light', '#4ba3bf', '#38869f'),
  person('man-wearing-turban', 'medium', '#ba88ec', '#9c69d0'),
  person('old-man', 'medium-light', '#8a94a8', '#6d778c'),
  person('boy', 'light', '#6ad482', '#4cb566'),
];
const WOMEN = [
  person('woman', 'medium-light', '#f37fb0', '#d9638f'),
  person('woman', 'medium', '#6fcfc0', '#4db0a1'),
  person('woman-curly-hair', 'dark', '#f0a073', '#d98252'),
  person('woman-red-hair', 'light', '#67c18b', '#4ca370'),
  glyph('woman-with-headscarf-medium', { size: 1.08 }),
  person('girl', 'medium-dark', '#f3c469', '#d9a544'),
  person('woman', 'dark', '#504f8b', '#3d3c70'),
  person('woman-curly-hair', 'medium-dark', '#ba88ec', '#9c69d0'),
  person('old-woman', 'medium-light', '#4ba3bf', '#38869f'),
  person('girl', 'light', '#f37878', '#d95c5c'),
];

const ICONS: Record<string, Recipe> = {
  'heart-burn': glyph('heart-on-fire'),
  'watery-eyes': glyph('eye', { badge: glyph('droplet') }),
  diarrhea: glyph('toilet', { badge: sign('arrow-down', '#e0533f') }),
  constipation: glyph('toilet', { badge: sign('x', '#e0533f') }),
  'diaper-rash': own(things.rash(), { badge: glyph('fire') }),
  congestion: glyph('nose-medium-light', { badge: sign('x', '#e0533f') }),
  other: own(packs.kit()),
};
const LISTED = [
  ...['abnormal-breathing', 'cough', 'fever', 'general-fussiness', 'low-energy', 'no-appetite', 'rash', 'runny-nose'],
  ...['spit-up', 'vomiting', 'blurry-eyes', 'ear-pain', 'headache', 'sore-throat', 'tooth-ache'],
];

const draw = async (folder: string, name: string, recipe: Recipe, width: number) =>
  write(join(TARGET, folder, `${name}.png`), await png(compose(recipe), width));

export async function writeServerPictures() {
  for (const folder of ['avatars', 'symptoms']) replace(join(TARGET, folder));
  const numbered = (at: number) => String(at + 1).padStart(3, '0');
  const icons = { ...ICONS, ...Object.fromEntries(LISTED.map((slug) => [slug, recipeOf(slug) as Recipe])) };
  await Promise.all([
    ...MEN.map((man, at) => draw('avatars', `male_${numbered(at)}`, man, 512)),
    ...WOMEN.map((woman, at) => draw('avatars', `female_${numbered(at)}`, woman, 512)),
    ...Object.entries(icons).map(([slug, icon]) =>
      draw('symptoms', slug, disc({ ...icon, size: 0.66 }, '#4ba3bf'), 144),
    ),
  ]);
}
