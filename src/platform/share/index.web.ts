import { contentOf } from '@/platform/content';
import { download } from '@/platform/download';
import type { ShareOutcome, ShareRequest } from './types';

export type { ShareOutcome, ShareRequest };

async function fileAt(url: string, fileName?: string) {
  const blob = await contentOf(url);
  return new File([blob], fileName ?? `wrenfold.${blob.type.split('/')[1] ?? 'bin'}`, { type: blob.type });
}

export async function share({ title, message, url, fileName }: ShareRequest): Promise<ShareOutcome> {
  const file = url ? await fileAt(url, fileName) : undefined;
  const content = { title, text: message, ...(file && { files: [file] }) };
  if (navigator.canShare?.(content)) {
    try {
      await navigator.share(content);
      return 'shared';
    } catch (error) {
      if ((error as Error).name === 'AbortError') return 'dismissed';
    }
  }
  if (file) download(file, file.name);
  else await navigator.clipboard.writeText(message ?? '');
  return 'copied';
}
