/** How long what members write may be, in characters. */
export const POST_LENGTHS = { title: 150, shortestText: 10, text: 1000, comment: 1000, option: 25 } as const;
export const MOST_FILES = 10;
/** In the place of a file: none. */
export const NO_FILE = -1;
