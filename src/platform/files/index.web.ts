async function contentOf(url: string) {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${answer.status} ${url}`);
  return URL.createObjectURL(await answer.blob());
}

export const files = {
  /** A browser keeps the file in its own downloads. */
  async open(url: string, name: string) {
    const link = document.createElement('a');
    link.href = await contentOf(url);
    link.download = name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  },

  cache: (url: string, _name: string) => contentOf(url),
};
