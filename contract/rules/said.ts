import { plainMessage } from './traces';

// Rules look for words in messages as parents type them, in both letters of Hindi: see `plainMessage`.

/** A pattern of these words and phrases, with commas between them. A star stands for any end of a word. */
export const oneOf = (list: string) =>
  `(?:${plainMessage(list)
    .trim()
    .split(/\s*[,\n]\s*/)
    .join('|')
    .replaceAll('*', '[\\p{L}\\p{M}]*')})`;

/** Only whole words. What regular expressions call a boundary knows no Hindi. */
export const said = (...patterns: string[]) =>
  new RegExp(`(?<![\\p{L}\\p{M}])(?:${patterns.join('|')})(?![\\p{L}\\p{M}])`, 'u');

/** What else stands in a text. */
export const besides = (words: RegExp, text: string) => text.replace(new RegExp(words, 'gu'), ' ');
