import type { ShareOutcome, ShareRequest } from './types';

export type { ShareOutcome, ShareRequest };

async function fileAt(url: string) {
  const blob = await (await fetch(url)).blob();
  return new File([blob], `wrenfold.${blob.type.split('/')[1] ?? 'bin'}`, { type: blob.type });
}

function save(file: File) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export async function share({ title, message, url }: ShareRequest): Promise<ShareOutcome> {
  const file = url ? await fileAt(url) : undefined;
  const content = { title, text: message, ...(file && { files: [file] }) };
  if (navigator.canShare?.(content)) {
    try {
      await navigator.share(content);
      return 'shared';
    } catch (error) {
      if ((error as Error).name === 'AbortError') return 'dismissed';
    }
  }
  if (file) save(file);
  else await navigator.clipboard.writeText(message ?? '');
  return 'copied';
}
