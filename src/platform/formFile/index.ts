import { File, UploadType } from 'expo-file-system';

interface LocalFile {
  name: string;
  type: string;
  uri: string;
}

/** A file of the device as a part of a form. */
export const formFile = async (file: LocalFile) => file as unknown as Blob;

/** Android would wait for ever for an answer whose connection is gone, and the form with it. */
const LONGEST_WAIT = 90_000;

/**
 * As `fetch`, which would hold a file of a form in memory three times over: a film would end the app on a small phone.
 * This sends it from where it lies.
 */
export async function fetchForm(url: string, init: RequestInit): Promise<Response> {
  const file = init.body instanceof FormData ? (init.body.get('file') as unknown as LocalFile | null) : null;
  if (!file?.uri) return fetch(url, { signal: AbortSignal.timeout(LONGEST_WAIT), ...init });
  const { status, headers, body } = await new File(file.uri).upload(url, {
    uploadType: UploadType.MULTIPART,
    fieldName: 'file',
    mimeType: file.type,
    headers: Object.fromEntries(new Headers(init.headers)),
    sessionType: 'foreground',
  });
  return new Response(body, { status, headers });
}
