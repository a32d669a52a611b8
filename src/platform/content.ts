/** What an address leads to, of the web or of this device. */
export async function contentOf(url: string): Promise<Blob> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${answer.status} ${url}`);
  return answer.blob();
}

/** How a file of that type ends. By a film that ends in "quicktime" no phone and no chat knows one. */
export const endingOf = (type: string) => (type === 'video/quicktime' ? 'mov' : (type.split('/')[1] ?? 'bin'));

/** The same as a "data:" address. */
export async function dataAddressOf(url: string): Promise<string> {
  const content = await contentOf(url);
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}

/** The same in Base64, without a prefix. */
export const base64Of = async (url: string) => (await dataAddressOf(url)).replace(/^[^,]*,/, '');
