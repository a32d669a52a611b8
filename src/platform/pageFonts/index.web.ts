/** Those that the head of the page names: they have been on their way since before the first script. */
export const fontsOfPage = (): Promise<unknown> => Promise.all([...document.fonts].map((font) => font.load()));
