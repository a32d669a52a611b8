import { Directory, File, Paths } from 'expo-file-system';
import type { KeptFiles } from './types';

const folder = () => new Directory(Paths.document, 'unsent');
const fileOf = (name: string) => new File(folder(), name);

export const keptFiles: KeptFiles = {
  async keep(name, uri) {
    folder().create({ idempotent: true, intermediates: true });
    await new File(uri).copy(fileOf(name));
  },
  async find(name) {
    const file = fileOf(name);
    return file.exists ? file.uri : undefined;
  },
  async drop(names) {
    for (const file of names.map(fileOf)) if (file.exists) file.delete();
  },
  async dropAll() {
    if (folder().exists) folder().delete();
  },
};
