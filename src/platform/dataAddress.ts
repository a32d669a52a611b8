/** The content of a file, of the web or of this device, as a "data:" address. */
export async function dataAddressOf(url: string): Promise<string> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${answer.status} ${url}`);
  const content = await answer.blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}

/** The same in Base64, without a prefix. */
export const base64Of = async (url: string) => (await dataAddressOf(url)).replace(/^[^,]*,/, '');
