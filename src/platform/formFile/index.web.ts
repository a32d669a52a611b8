/** A picked file (a blob: or data: address) as a part of a form. */
export async function formFile({ name, type, uri }: { name: string; type: string; uri: string }): Promise<Blob> {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type });
}
