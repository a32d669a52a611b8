import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readdirSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';

/**
 * The album of the demonstration's family: photos, closer looks at some of them, and a film. Films are made anew where
 * FFMPEG names the program that writes them.
 */
const ALBUM = join(import.meta.dirname, '../server/content/album');
const VIDEOS = join(import.meta.dirname, '../src/assets/videos');
const { FFMPEG } = process.env;
const photo = (name: string) => join(ALBUM, `${name}.jpg`);

/** Where a second photo was taken from nearer: its middle and its height, as shares of the first, and how it was held. */
const CLOSER: Record<string, [x: number, y: number, height: number, turn: number]> = {
  'diwali-lamps': [0.58, 0.62, 0.5, 4],
  'first-birthday-cake': [0.5, 0.34, 0.52, -3],
  'first-rice-ceremony': [0.5, 0.45, 0.5, 6],
  'holi-colours': [0.4, 0.28, 0.46, 5],
  'painted-handprints': [0.6, 0.36, 0.36, -4],
  'sandcastle-at-the-beach': [0.5, 0.4, 0.56, 3],
  'stars-and-fir-branches': [0.46, 0.46, 0.44, -6],
  'tiny-socks': [0.26, 0.5, 0.62, 8],
};

async function writeCloserLook(name: string, [x, y, share, turn]: (typeof CLOSER)[string]) {
  const { width, height } = await sharp(photo(name)).metadata();
  // Cut a little larger, so that nothing is missing at the corners once it is turned.
  const side = Math.round(height * share * 1.16);
  const at = (middle: number, whole: number) =>
    Math.round(Math.min(Math.max(0, middle * whole - side / 2), whole - side));
  const cut = await sharp(photo(name))
    .extract({ left: at(x, width), top: at(y, height), width: side, height: side })
    .rotate(turn)
    .toBuffer({ resolveWithObject: true });
  const inner = Math.round(side / 1.16);
  await sharp(cut.data)
    .extract({
      left: Math.round((cut.info.width - inner) / 2),
      top: Math.round((cut.info.height - inner) / 2),
      width: inner,
      height: inner,
    })
    .resize(960)
    .modulate({ brightness: 1.04 })
    .jpeg({ quality: 80, mozjpeg: true })
    .toFile(photo(`${name}-closer`));
}

const FRAMES = 24;

interface Film {
  file: string;
  width: number;
  height: number;
  seconds: number;
  frame: (time: number) => Promise<Buffer>;
}

/** Frames come as raw points, one after the other. */
async function writeFilm({ file, width, height, seconds, frame }: Film) {
  const encoder = spawn(
    FFMPEG!,
    `-y -v error -f rawvideo -pix_fmt rgb24 -s ${width}x${height} -r ${FRAMES} -i - -c:v libx264 -preset veryslow -crf 26 -pix_fmt yuv420p -movflags +faststart`
      .split(' ')
      .concat(file),
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  for (let at = 0; at < seconds * FRAMES; at++) {
    if (!encoder.stdin.write(await frame(at / FRAMES))) await once(encoder.stdin, 'drain');
  }
  encoder.stdin.end();
  await once(encoder, 'close');
}

const wave = (time: number, seconds: number) => (1 - Math.cos((2 * Math.PI * time) / seconds)) / 2;

/** The sea comes up to the first footprint and goes back, filmed by somebody who breathes. */
async function seaFilm(): Promise<Film> {
  const [width, height] = [540, 720];
  const [shore, margin] = [228, 24];
  const whole = { width: width + margin, height: Math.round(((width + margin) * 4) / 3) };
  const beach = await sharp(photo('first-steps-in-the-sand')).resize(whole.width, whole.height).toBuffer();
  const edge = `M0 0H${whole.width}V226L360 216 220 198 110 166 0 148z`;
  const mask = Buffer.from(
    `<svg width="${whole.width}" height="${shore}"><filter id="soft"><feGaussianBlur stdDeviation="3"/></filter><path d="${edge}" fill="#fff" filter="url(#soft)"/></svg>`,
  );
  const sea = await sharp(beach)
    .extract({ left: 0, top: 0, width: whole.width, height: shore })
    .ensureAlpha()
    .composite([{ input: mask, blend: 'dest-in' }])
    .png()
    .toBuffer();
  return {
    file: join(ALBUM, 'sea-at-our-feet.mp4'),
    width,
    height,
    seconds: 8,
    async frame(time) {
      const risen = await sharp(sea)
        .resize(whole.width, Math.round(shore * (1 + 0.11 * wave(time, 4))), { fit: 'fill' })
        .toBuffer();
      const drawn = await sharp(beach)
        .composite([{ input: risen, left: 0, top: 0 }])
        .removeAlpha()
        .toBuffer();
      return sharp(drawn)
        .extract({
          left: Math.round(margin * wave(time, 8)),
          top: Math.round(margin * wave(time + 2, 8)),
          width,
          height,
        })
        .raw()
        .toBuffer();
    },
  };
}

/** What an album may look like, for those who have none yet: one picture comes out of the other. */
async function placeholderFilm(): Promise<Film> {
  const [width, height, shown, fades] = [512, 596, 3, 0.8];
  const names = ['tiny-socks', 'on-the-swing', 'painted-handprints', 'first-birthday-cake'];
  const frames = await Promise.all(
    names.map((name) =>
      sharp(photo(name))
        .resize(Math.round(width * 1.16), Math.round(height * 1.16))
        .toBuffer(),
    ),
  );
  const nearer = (at: number, progress: number) => {
    const scale = 1 + 0.14 * progress;
    const [across, down] = [Math.round((width * 1.16) / scale / 2) * 2, Math.round((height * 1.16) / scale / 2) * 2];
    const left = Math.round((width * 1.16 - across) / 2);
    return sharp(frames[at % frames.length]!)
      .extract({ left, top: Math.round((height * 1.16 - down) / 2), width: across - 2, height: down - 2 })
      .resize(width, height)
      .removeAlpha();
  };
  return {
    file: join(VIDEOS, 'memory_placeholder_video.mp4'),
    width,
    height,
    seconds: names.length * shown,
    async frame(time) {
      const [at, since] = [Math.floor(time / shown), time % shown];
      const now = nearer(at, (since + fades) / (shown + fades));
      const left = shown - since;
      if (left >= fades) return now.raw().toBuffer();
      const next = await nearer(at + 1, (fades - left) / (shown + fades))
        .ensureAlpha(1 - left / fades)
        .png()
        .toBuffer();
      return now
        .composite([{ input: next }])
        .removeAlpha()
        .raw()
        .toBuffer();
    },
  };
}

/** What the server says of the files. */
async function writeIndex() {
  const entries = readdirSync(ALBUM)
    .filter((name) => /\.(jpg|mp4)$/.test(name))
    .sort()
    .map(async (name) => {
      const still = join(ALBUM, name.replace('.mp4', '.jpg'));
      const { width, height } = await sharp(still).metadata();
      const { dominant } = await sharp(still).stats();
      const averageColor = `#${[dominant.r, dominant.g, dominant.b].map((part) => part.toString(16).padStart(2, '0')).join('')}`;
      return [name, { width, height, size: statSync(join(ALBUM, name)).size, averageColor }] as const;
    });
  writeFileSync(
    join(ALBUM, 'index.json'),
    `${JSON.stringify(Object.fromEntries(await Promise.all(entries)), null, 2)}\n`,
  );
}

export async function writeAlbum() {
  for (const [name, place] of Object.entries(CLOSER)) await writeCloserLook(name, place);
  if (FFMPEG) {
    const sea = await seaFilm();
    await writeFilm(sea);
    const raw = { width: sea.width, height: sea.height, channels: 3 } as const;
    await sharp(await sea.frame(2), { raw })
      .jpeg({ quality: 80, mozjpeg: true })
      .toFile(photo('sea-at-our-feet'));
    await writeFilm(await placeholderFilm());
  }
  await writeIndex();
}
