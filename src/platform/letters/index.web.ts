const USUAL = 16;

/** Browsers only say it by the size of letters that nobody has set. */
export const letterSize = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL || 1;

export const letterSizeLeft = letterSize;
