import { mkdirSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { compose } from './compose';
import { tables } from './tables';

/** All pictures on pages to look at, one page a folder, each at 24 points and larger: `npx tsx pictures/sheet.ts`. */
const target = resolve('.expo/pictures');
mkdirSync(target, { recursive: true });

const address = (text: string) => `data:image/svg+xml;base64,${Buffer.from(text).toString('base64')}`;

for (const [folder, table] of Object.entries(tables)) {
  const cells = Object.entries(table).map(([key, recipe]) => {
    if (typeof recipe === 'string') return '';
    const scene = 'items' in recipe;
    const picture = address(compose(recipe));
    const white = !/#(?!f{3}\b|f{6}\b)[0-9a-f]{3,6}\b/i.test(compose(recipe));
    const ground =
      white || ['logo_image', 'happy_birthday'].includes(key) || folder === 'numerals' ? '#6a62a8' : '#fff';
    const images = scene
      ? `<img src="${picture}" style="max-width:150px;max-height:170px">`
      : `<img src="${picture}" width="48"><img src="${picture}" width="24">`;
    return `<figure style="width:${scene ? 156 : 92}px"><div style="background:${ground}">${images}</div>${key}</figure>`;
  });
  const style =
    'body{font:9px sans-serif;margin:6px;background:#f4f4f7}main{display:flex;flex-wrap:wrap;gap:4px}figure{margin:0;text-align:center;overflow-wrap:anywhere}div{display:flex;gap:4px;align-items:center;justify-content:center;padding:4px;border-radius:6px}';
  writeFileSync(`${target}/${folder}.html`, `<!doctype html><style>${style}</style><main>${cells.join('')}</main>`);
}
console.log(`Pages in ${target}`);
