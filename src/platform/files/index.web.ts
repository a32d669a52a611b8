import { contentOf } from '@/platform/content';
import { download } from '@/platform/download';

export const files = {
  /** A browser keeps the file in its own downloads. */
  open: async (url: string, name: string) => download(await contentOf(url), name),

  cache: async (url: string, _name: string) => URL.createObjectURL(await contentOf(url)),
};
