/** Only a page of the web names fonts by itself. */
export const fontsOfPage = (): Promise<unknown> => Promise.resolve();
export const completeFonts = () => {};
