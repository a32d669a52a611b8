import type { Upload } from '@contract/files';
import { Linking, PixelRatio, Platform } from 'react-native';
import { base64Of, endingOf } from '@/platform/content';
import { files } from '@/platform/files';
import { type ShareOutcome, share } from '@/platform/share';
import { CONFIG } from './config';
import { ThumbnailTypeEnum } from './enums';
import { alertBox, trimToDecimals } from './helpers';
import { currentLanguage, localize } from './texts';

// Documents

/** Phones have 255 bytes for a name, and a letter of Hindi takes three. */
const LONGEST_NAME = 80;

/**
 * Titles hold slashes and signed addresses more than a name: neither may decide where a file is stored. Android opens no
 * file with a bracket in its name.
 */
const safeName = (name: string) =>
  name
    .replace(/[/\\:*?"<>|[\]]+/g, '-')
    .replace(/\s+/g, ' ')
    .replace(/^[. ]+/, '')
    .slice(0, LONGEST_NAME);

const extensionOf = (url: string) => /\.(\w+)$/.exec(url.split(/[?#]/)[0]!)?.[1] ?? 'pdf';

const randomName = () => Math.random().toString(36).slice(2, 10).padEnd(8, '0');

const fileNameOf = (name: string, extension: string) => `${safeName(name) || randomName()}.${extension}`;

/** Downloads a file, and shows it under the name that it has here. Fails where it can't be had. */
export const downloadFile = (url: string, name: string, extension = extensionOf(url)) =>
  files.open(url, fileNameOf(name, extension));

const askToShare = (name: string) =>
  new Promise<boolean>((answer) =>
    alertBox(localize('common.readyToShare'), name, {
      positiveText: localize('common.share'),
      onPositiveClick: () => answer(true),
      middleText: localize('common.cancel'),
      onMiddleClick: () => answer(false),
    }),
  );

/** Hands on a copy that is called what the file is called here. */
export async function shareFile(url: string, baseName: string, extension: string): Promise<ShareOutcome> {
  const fileName = fileNameOf(baseName, extension);
  return share({
    title: baseName,
    url: await files.cache(url, fileName),
    fileName,
    pressAgain: () => askToShare(baseName),
  });
}

/** Addresses come from messages and other people, so only those open that can't run anything. */
export async function openExternalUrl(url: string) {
  if (/^(https?|mailto|tel):/i.test(url ?? '')) await Linking.openURL(url).catch(() => {});
}

/** A page of our own site, in the language of the app: that of the phone may be another. */
export const publicPage = (path: string) => `${CONFIG.BASE_WEB_URL}${path}?language=${currentLanguage()}`;

// Pictures and videos

type Media = Partial<Upload> | null | undefined;

const SIZES = ['thumbnailXLarge', 'thumbnailLarge', 'thumbnailMedium', 'thumbnailSmall'] as const;
const FULL_SIZE = ['original', 'originalRaw', 'filename'] as const;
const FIRST_SIZE: Record<string, number | undefined> = {
  [ThumbnailTypeEnum.XLARGE]: 0,
  [ThumbnailTypeEnum.LARGE]: 1,
  [ThumbnailTypeEnum.MEDIUM]: 2,
  [ThumbnailTypeEnum.SMALL]: 3,
};

/** Path of the stored picture that fits best: the wanted size, else the next smaller one, else the whole file. */
export function getThumbnailFile(media: Media, size?: string): string | undefined {
  const fields = [...SIZES.slice(FIRST_SIZE[size ?? ''] ?? SIZES.length), ...FULL_SIZE];
  return media ? fields.map((field) => media[field]).find(Boolean) : undefined;
}

/** The address of that picture; nothing when there is none. */
export function thumbnailUrl(media: Media, size?: string): string | undefined {
  const file = getThumbnailFile(media, size);
  return file && `${CONFIG.BASE_IMAGE_URL}/${file}`;
}

const EDGES = { SMALL: 160, MEDIUM: 480, LARGE: 960, XLARGE: 1600 } as const;

/** The address of the smallest stored picture that is sharp where it takes up so many points. */
export function pictureUrl(media: Media, points: number): string | undefined {
  // A little less than the screen could show is not seen, but loads in half the time.
  const needed = points * PixelRatio.get() * 0.75;
  const size = (Object.keys(EDGES) as (keyof typeof EDGES)[]).find((name) => EDGES[name] >= needed);
  return thumbnailUrl(media, ThumbnailTypeEnum[size ?? 'XLARGE']);
}

const below = (base: string, path = '') => `${base}${path.startsWith('/') ? '' : '/'}${path}`;

export function getArticleImageUrl(record: Record<string, any> | null | undefined, field: string): string {
  if (!record) return '';
  const value: string = record[field] ?? '';
  return /^https?:\/\//.test(value) ? value : below(CONFIG.BASE_IMAGE_URL, value);
}

const convertToLocalFile = (url: string, { type }: Upload) =>
  files.cache(url, `${randomName()}.${endingOf(type)}`).catch(() => url);

/** The media as an address that the share sheet takes. A film is more than a phone can hold as text. */
async function fetchImage(media: Upload, baseUrl: string): Promise<string> {
  const url = below(baseUrl, media.original);
  if (Platform.OS !== 'web' && media.type.startsWith('video')) return convertToLocalFile(url, media);
  return `data:${media.type};base64,${await base64Of(url)}`;
}

export const fetchAndConvertImagesAndVideoToBase64 = (media: Upload[]) =>
  Promise.all(media.map((one) => fetchImage(one, CONFIG.BASE_IMAGE_URL)));

// Sizes

const SMALLEST = [1000, 'KB'] as const;
const UNITS = [[1000 ** 3, 'GB'], [1000 ** 2, 'MB'], SMALLEST] as const;

/** "1.2 MB": as phones count, and cut off in place of rounded. */
export function formatSize(bytes: number) {
  const [size, unit] = UNITS.find(([least]) => bytes >= least) ?? SMALLEST;
  return `${trimToDecimals(bytes / size, 1)} ${unit}`;
}
