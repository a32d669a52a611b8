import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  getPendingResultAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import type { Media, MediaFile, MediaKind, PickRules } from './types';

export type { Area, Media, MediaFile, MediaKind, PickRules } from './types';

const KINDS: Record<MediaKind, MediaType[]> = { photo: ['images'], video: ['videos'], any: ['images', 'videos'] };
const LONGEST_VIDEO = 30; // seconds
const QUALITY = 0.9;

const optionsOf = ({ kind, crop }: PickRules): ImagePickerOptions => ({
  mediaTypes: KINDS[kind],
  allowsEditing: Boolean(crop),
  aspect: [1, 1],
  quality: 1, // photos are compressed once, below
});

/** Written anew, a photo also loses the place where it was taken. */
async function shrink({ uri, width, height, mimeType }: ImagePickerAsset, rules: PickRules): Promise<MediaFile> {
  const scale = Math.min(1, rules.longest / Math.max(width, height));
  const photo = ImageManipulator.manipulate(uri).resize({ width: Math.round(width * scale) });
  const isPng = mimeType === 'image/png';
  const saved = await (await photo.renderAsync()).saveAsync({
    compress: QUALITY,
    format: isPng ? SaveFormat.PNG : SaveFormat.JPEG,
  });
  return {
    uri: saved.uri,
    mime: isPng ? 'image/png' : 'image/jpeg',
    size: new File(saved.uri).size,
    width: saved.width,
    height: saved.height,
  };
}

const filesOf = ({ assets }: ImagePickerResult, rules: PickRules): Promise<MediaFile[]> =>
  Promise.all(
    (assets ?? []).map((asset) =>
      asset.type === 'video'
        ? {
            uri: asset.uri,
            mime: asset.mimeType ?? 'video/mp4',
            size: asset.fileSize ?? new File(asset.uri).size,
            duration: asset.duration ?? undefined,
          }
        : shrink(asset, rules),
    ),
  );

export const media: Media = {
  async camera(rules) {
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) return [];
    return filesOf(await launchCameraAsync({ ...optionsOf(rules), videoMaxDuration: LONGEST_VIDEO }), rules);
  },

  /** The system's own picker, which offers all photos whatever the app may read by itself. */
  async library(rules) {
    const several = rules.limit > 1 && !rules.crop;
    const options = { ...optionsOf(rules), allowsMultipleSelection: several, selectionLimit: rules.limit };
    return filesOf(await launchImageLibraryAsync({ ...options, orderedSelection: several }), rules);
  },

  async interrupted(rules) {
    const result = await getPendingResultAsync();
    return result && 'assets' in result ? filesOf(result, rules) : [];
  },

  async document(type) {
    const { assets } = await getDocumentAsync({ type });
    return (assets ?? []).map(({ uri, name, size = 0, mimeType = '' }) => ({ uri, name, size, mime: mimeType }));
  },
};
