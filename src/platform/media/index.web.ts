import type { Area, Media, MediaFile, MediaKind, PickRules } from './types';

export type { Area, Media, MediaFile, MediaKind, PickRules } from './types';

const ACCEPTED: Record<MediaKind, string> = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' };

/** The browser's own file dialog; on a phone `capture` opens the camera instead. */
function choose(accept: string, { multiple = false, capture = false } = {}): Promise<File[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple, hidden: true });
  if (capture) input.capture = 'environment';
  document.body.append(input); // some browsers forget an input that is on no page
  return new Promise<File[]>((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    input.click();
  }).finally(() => input.remove());
}

const describe = (file: Blob & { name?: string }): MediaFile => ({
  uri: URL.createObjectURL(file),
  mime: file.type,
  size: file.size,
  name: file.name,
});

function lengthOf(uri: string): Promise<number | undefined> {
  const video = document.createElement('video');
  return new Promise((resolve) => {
    video.ondurationchange = () => {
      // Recordings made in a browser know their length only once they were played to the end.
      if (video.duration === Number.POSITIVE_INFINITY) video.currentTime = Number.MAX_SAFE_INTEGER;
      else resolve(video.duration * 1000);
    };
    video.onerror = () => resolve(undefined);
    video.preload = 'metadata';
    video.src = uri;
  });
}

async function load(uri: string): Promise<HTMLImageElement | undefined> {
  const image = new Image();
  image.src = uri;
  return image.decode().then(
    () => image,
    () => undefined,
  );
}

const QUALITY = 0.9;

function draw(image: HTMLImageElement, area: Area, { longest }: PickRules, mime: string) {
  const scale = Math.min(1, longest / Math.max(area.width, area.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(area.width * scale);
  canvas.height = Math.round(area.height * scale);
  const pen = canvas.getContext('2d')!;
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(image, area.x, area.y, area.width, area.height, 0, 0, canvas.width, canvas.height);
  return new Promise<MediaFile>((resolve, reject) => {
    const take = (blob: Blob | null) =>
      blob
        ? resolve({ ...describe(blob), width: canvas.width, height: canvas.height })
        : reject(new Error('The picture is too large for this browser'));
    canvas.toBlob(take, mime, QUALITY);
  });
}

/** Nothing when the user gave up cropping. Drawn anew, a photo also loses the place where it was taken. */
async function finish(file: File, rules: PickRules): Promise<MediaFile | undefined> {
  const picked = describe(file);
  if (file.type.startsWith('video/')) return { ...picked, duration: await lengthOf(picked.uri) };
  const image = await load(picked.uri);
  if (!image) return picked; // a format that only the server can read
  const { naturalWidth: width, naturalHeight: height } = image;
  const area = rules.crop ? await rules.crop({ ...picked, width, height }) : { x: 0, y: 0, width, height };
  const finished = area && (await draw(image, area, rules, file.type === 'image/png' ? 'image/png' : 'image/jpeg'));
  URL.revokeObjectURL(picked.uri);
  return finished;
}

async function pick(rules: PickRules, how: { multiple?: boolean; capture?: boolean }) {
  const finished: MediaFile[] = [];
  for (const file of (await choose(ACCEPTED[rules.kind], how)).slice(0, rules.limit)) {
    const one = await finish(file, rules);
    if (one) finished.push(one);
  }
  return finished;
}

export const media: Media = {
  camera: (rules) => pick(rules, { capture: true }),
  library: (rules) => pick(rules, { multiple: rules.limit > 1 }),
  interrupted: async () => [],
  document: async (type) => (await choose(type)).map(describe),
};
