import { join } from 'node:path';
import { writeAlbum } from './album';
import { animations, babies } from './animations';
import { bird, brand } from './art';
import { compose } from './compose';
import { contentPictures, writeContentPictures } from './content/main';
import { lineIcons } from './lineIcons';
import { png, webp } from './raster';
import { writeServerPictures } from './server';
import { tables } from './tables';
import { replace, store, write } from './written';

/**
 * Writes every picture, animation and icon, and the tables through which the app finds them.
 * A new picture is a row in one of the `tables`; `sheet.ts` shows how all of them look.
 */
const ASSETS = join(import.meta.dirname, '../src/assets');
const BY = '// Written by `npm run pictures`.\n';

/** Phones pack files under lower-case names, so no two pictures of a folder may differ in capitals only. */
const fileOf = (key: string) => `${key.toLowerCase()}.svg`;

/**
 * Home and the timeline show a dozen of these small ones at once. A browser opens each SVG like a page of its own, which
 * would take a slow phone longer than all the rest of the screen: it gets them as points.
 */
const AS_POINTS = 'activities';
const WIDTH = 192; // 64 where three make one

const places: Record<string, string> = {};
const twins: Record<string, string> = {};

function writePictures() {
  const seen = new Map<string, string>();
  const mustBeNew = (trait: string, key: string) => {
    const other = seen.get(trait);
    if (other) throw new Error(`"${key}" looks like "${other}": name the one as the other's twin or tell them apart`);
    seen.set(trait, key);
  };
  replace(join(ASSETS, 'images'));
  for (const [folder, table] of Object.entries(tables)) {
    for (const [key, recipe] of Object.entries(table)) {
      if (places[key] || twins[key]) throw new Error(`Two pictures are called "${key}"`);
      if (typeof recipe === 'string') {
        twins[key] = recipe;
        continue;
      }
      places[key] = `${folder}/${fileOf(key)}`;
      const text = compose(recipe);
      mustBeNew(text, key);
      mustBeNew(places[key], key);
      write(join(ASSETS, 'images', places[key]), text);
    }
  }
  for (const [key, other] of Object.entries(twins)) {
    if (!places[other]) throw new Error(`"${key}" is to look like "${other}", which has no picture`);
  }
}

const writePoints = () =>
  Promise.all(
    Object.entries(tables[AS_POINTS]!).map(async ([key, recipe]) => {
      if (typeof recipe === 'string') return;
      const file = `${key.toLowerCase()}.webp`;
      write(join(ASSETS, 'images', AS_POINTS, file), await webp(compose(recipe), WIDTH));
    }),
  );

/** On phones a picture is registered when it is first shown, not a thousand of them at the start. */
function writePhoneTable() {
  const keys = [...Object.keys(places), ...Object.keys(twins)].sort();
  const rows = keys.map((key) => {
    const file = places[key] ?? places[twins[key]!];
    return `  get '${key}'(): Picture {\n    return require('./images/${file}');\n  },\n`;
  });
  write(
    join(ASSETS, 'images.ts'),
    `${BY}import { type Animations, animations } from './animations';

export type Picture = number | { uri: string };

const pictures = {
${rows.join('')}};

export type PictureKey = keyof typeof pictures;
type ImageKey = PictureKey | keyof Animations;
export type Images = Readonly<Record<PictureKey, Picture>> & Animations & { readonly [key: string]: Picture | undefined };

/** Every picture and animation by its key; a key that has none gives nothing. */
export const images = Object.defineProperties(
  { ...animations },
  Object.getOwnPropertyDescriptors(pictures),
) as unknown as Images;
`,
  );
}

/** In a browser the table holds names only, and each picture is fetched when it is shown. */
function writeBrowserTable() {
  const rows = Object.entries(tables).map(([folder, table]) => {
    const keys = Object.keys(table).filter((key) => places[key]);
    return `  '${folder}':\n    '${keys.join(' ')}',\n`;
  });
  const pairs = Object.entries(twins).map(([key, other]) => `${key}=${other}`);
  write(
    join(ASSETS, 'images.web.ts'),
    `${BY}import { animations } from './animations';
import type { Images } from './images';

const folders = {
${rows.join('')}};
const twins =
  '${pairs.join(' ')}';

const table: Record<string, unknown> = { ...animations };
for (const [folder, keys] of Object.entries(folders)) {
  const ending = folder === '${AS_POINTS}' ? 'webp' : 'svg';
  for (const key of keys.split(' ')) table[key] = { uri: \`/images/\${folder}/\${key.toLowerCase()}.\${ending}\` };
}
for (const twin of twins.split(' ')) {
  const [key, other] = twin.split('=') as [string, string];
  table[key] = table[other];
}

export const images = table as Images;
`,
  );
}

function writeAnimations() {
  replace(join(ASSETS, 'animations'));
  const rows = Object.entries(animations).map(([key, animation]) => {
    if (typeof animation !== 'string') {
      write(join(ASSETS, 'animations', `${key.toLowerCase()}.json`), JSON.stringify(animation));
    }
    const file = typeof animation === 'string' ? animation : key;
    return `  '${key}': require('./animations/${file.toLowerCase()}.json') as Animation,\n`;
  });
  write(
    join(ASSETS, 'animations.ts'),
    `${BY}import type { AnimationObject } from 'lottie-react-native';

export type Animation = AnimationObject;

export const animations = {
${rows.join('')}};

export type Animations = Readonly<typeof animations>;
`,
  );
  write(join(ASSETS, 'animations', 'babies.json'), JSON.stringify(babies));
  write(
    join(ASSETS, 'babies.ts'),
    `${BY}import type { Animation } from './animations';

/** Apart from the other animations, because only one waiting view shows them. */
export const babies: readonly Animation[] = require('./animations/babies.json');
`,
  );
}

async function writeAppIcon() {
  const paper = bird('#ffffff', '#d6d1ff', '#a59cf5');
  const icons = {
    icon: [{ art: paper, on: brand, shape: 'full', size: 0.7 }, 1024],
    // Android cuts a shape of its own out of this one, and paints what stands in the next in one colour.
    layer: [{ art: paper, size: 0.5 }, 1024],
    notification: [{ art: bird('#ffffff', '#ffffffb0', '#ffffff80'), size: 1 }, 96],
    splash: [{ art: paper, size: 0.8 }, 512],
    favicon: [{ art: paper, on: brand, size: 0.76 }, 96],
  } as const;
  for (const [name, [recipe, width]] of Object.entries(icons)) {
    write(join(ASSETS, `${name}.png`), await png(compose(recipe), width));
  }
}

const content = contentPictures();
writePictures();
writePhoneTable();
writeBrowserTable();
writeAnimations();
write(join(ASSETS, '../components/pictures/IconShapes.ts'), lineIcons());
Promise.all([writePoints(), writeAppIcon(), writeServerPictures(), writeContentPictures(content), writeAlbum()]).then(
  () => {
    store();
    console.log(`${Object.keys(places).length} pictures, ${Object.keys(twins).length} twins`);
  },
);
