import { contentOf } from '@/platform/content';

/** A picked file (a blob: or data: address) as a part of a form. */
export async function formFile({ name, type, uri }: { name: string; type: string; uri: string }): Promise<Blob> {
  return new File([await contentOf(uri)], name, { type });
}

export const fetchForm = (url: string, init: RequestInit) => fetch(url, init);
