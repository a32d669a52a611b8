import { join } from 'node:path';
import sharp from 'sharp';
import { replace, write } from '../written';
import { type Banner, banners, drawBanner, homeHeader, pages, TONES } from './banners';
import { translated } from './drawing';
import { ensureHindi, hindiOf, inHindi } from './hindi';
import { milestoneBanners } from './milestones';
import { drawSlide, slides } from './slides';

/** Pictures of banners and pages. The server reads what it has to know of them from the index beside them. */
const TARGET = join(import.meta.dirname, '../../server/content/pictures');
const FOLDERS = ['banners', 'milestones', 'pages', 'slides'];

/** Pixels for one point of the screen. */
const SHARP = 3;
const LARGE = 2;

interface Drawn {
  svg: string;
  scale: number;
  color: string;
  /** Flows from one colour into another, which a few colours can't show. */
  flows?: true;
  /** The words in the picture, for those who can't see it. */
  words?: string;
}

const bannerOf = (banner: Banner): Drawn => ({
  svg: drawBanner(banner),
  scale: ['page', 'closing'].includes(banner.shape ?? '') ? LARGE : SHARP,
  color: TONES[banner.tone].ground,
  words: [banner.title, banner.text]
    .filter(Boolean)
    .join('. ')
    .replace(/([?!])\./, '$1'),
});
const slideOf = (svg: string): Drawn => ({ svg, scale: LARGE, color: '#ffffff' });
const header = (height: number): Drawn => ({ svg: homeHeader(height), scale: LARGE, color: '#f3efff', flows: true });

function* everything(): Generator<[name: string, drawn: Drawn]> {
  yield ['banners/baby-dashboard-top-default-banner', header(344)];
  yield ['banners/baby-dashboard-top-default-banner-scroll', header(115)];
  for (const [folder, table] of Object.entries({ banners, pages })) {
    for (const [name, banner] of Object.entries(table)) {
      yield [`${folder}/${name}`, bannerOf(banner)];
      if (banner.shape !== 'icon') yield [`${folder}/${name}.hi`, bannerOf(inHindi(banner))];
    }
  }
  for (const [slug, svg, color, words] of milestoneBanners()) {
    yield [`milestones/${slug}`, { svg, scale: LARGE, color, words }];
  }
  for (const [name, subject] of Object.entries(slides)) {
    for (const index of subject.views.keys()) {
      const draw = () => drawSlide(subject, index);
      yield [`slides/${name}-${index + 1}`, slideOf(draw())];
      yield [`slides/${name}-${index + 1}.hi`, slideOf(translated(hindiOf, draw))];
    }
  }
}

async function draw(name: string, { svg, scale, color, flows, words }: Drawn) {
  const { data, info } = await sharp(Buffer.from(svg), { density: 72 * scale })
    .png(flows ? { compressionLevel: 9 } : { palette: true, colours: 128, effort: 10 })
    .toBuffer({ resolveWithObject: true });
  write(join(TARGET, `${name}.png`), data);
  return [name, { width: info.width, height: info.height, size: data.length, averageColor: color, name: words }];
}

/** Says at once what is missing in Hindi: drawing takes half a minute. */
export function contentPictures() {
  const all = [...everything()];
  ensureHindi();
  return all;
}

export async function writeContentPictures(all: ReturnType<typeof contentPictures>) {
  for (const folder of FOLDERS) replace(join(TARGET, folder));
  const index = await Promise.all(all.map(([name, drawn]) => draw(name, drawn)));
  write(join(TARGET, 'index.json'), `${JSON.stringify(Object.fromEntries(index), null, 2)}\n`);
}
