import { Image } from 'expo-image';

/** Pictures of babies that the device kept to show them faster. */
export function emptyPictureCache() {
  for (const emptied of [Image.clearMemoryCache(), Image.clearDiskCache()]) emptied.catch(() => {});
}
