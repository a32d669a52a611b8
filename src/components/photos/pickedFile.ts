import type { LocalFile } from '@/foundation/app/calls';

/** A file as the picker sheet hands it over. */
export interface PickedFile {
  /** Its local address. */
  path: string;
  /** A fresh name: a random id and the type. Documents keep their own. */
  fileName: string;
  mime: string;
  size?: number;
}

/** As `submitFileUpload` takes it. */
export const toUpload = ({ path, fileName, mime }: PickedFile): LocalFile => ({
  name: fileName,
  type: mime,
  uri: path,
});
