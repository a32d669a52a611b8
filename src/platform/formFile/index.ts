import { File } from 'expo-file-system';

/** A file of the device as a part of a form. */
export async function formFile({ name, type, uri }: { name: string; type: string; uri: string }): Promise<Blob> {
  // The device's own `fetch` sends whatever can name itself and hand out its bytes.
  return { name, type, bytes: () => new File(uri).bytes() } as unknown as Blob;
}
