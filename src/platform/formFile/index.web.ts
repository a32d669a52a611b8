import { contentOf } from '@/platform/content';

/** A picked file (a blob: or data: address) as a part of a form. */
export async function formFile({ name, type, uri }: { name: string; type: string; uri: string }): Promise<Blob> {
  return new File([await contentOf(uri)], name, { type });
}

/** A browser would wait for minutes, and the page with it, for a server that takes a call and never answers. */
const LONGEST_WAIT = 90_000;

/** A film takes as long as it takes. */
export const fetchForm = (url: string, init: RequestInit) =>
  fetch(url, init.body instanceof FormData ? init : { signal: AbortSignal.timeout(LONGEST_WAIT), ...init });
