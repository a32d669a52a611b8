import { Image } from 'expo-image';
import { forgetCopies } from '../files/copies';

/** Pictures of babies that the device kept to show them faster, and whatever was opened here. */
export function emptyPictureCache() {
  forgetCopies();
  for (const emptied of [Image.clearMemoryCache(), Image.clearDiskCache()]) emptied.catch(() => {});
}
