import { copy } from '@/platform/clipboard';
import { contentOf, endingOf } from '@/platform/content';
import { download } from '@/platform/download';
import type { ShareOutcome, ShareRequest } from './types';

export type { ShareOutcome, ShareRequest };

async function fileAt(url: string, fileName?: string) {
  const blob = await contentOf(url);
  return new File([blob], fileName ?? `wrenfold.${endingOf(blob.type)}`, { type: blob.type });
}

/** Nothing when the browser can't share at all. */
async function offer(content: ShareData, pressAgain?: ShareRequest['pressAgain']): Promise<ShareOutcome | undefined> {
  if (!navigator.canShare?.(content)) return undefined;
  try {
    await navigator.share(content);
    return 'shared';
  } catch (error) {
    const { name } = error as Error;
    if (name === 'AbortError') return 'dismissed';
    if (name !== 'NotAllowedError' || !pressAgain) return undefined;
    return (await pressAgain()) ? offer(content) : 'dismissed';
  }
}

export async function share({ title, message, url, fileName, pressAgain }: ShareRequest): Promise<ShareOutcome> {
  const file = url ? await fileAt(url, fileName) : undefined;
  const outcome = await offer({ title, text: message, ...(file && { files: [file] }) }, pressAgain);
  if (outcome) return outcome;
  if (file) download(file, file.name);
  else await copy(message ?? '');
  return 'copied';
}
