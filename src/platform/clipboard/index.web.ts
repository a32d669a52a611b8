/** Fails where the browser doesn't allow it. */
export const copy = (text: string) => navigator.clipboard.writeText(text);
