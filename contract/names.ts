/** In any case, and however the signs are set that people leave out: मूंगफली is मूँगफली. */
export const plainLetters = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u093c]/g, '')
    .replace(/\u0901/g, '\u0902')
    .toLowerCase();

/** The words of a name, in any number. */
export const plainWords = (name: string) =>
  plainLetters(name)
    .split(/[^\p{L}\p{M}\p{N}]+/u)
    .filter(Boolean)
    .map((word) =>
      word
        .replace(/ies$/, 'y')
        .replace(/oes$/, 'o')
        .replace(/(?<=[a-z]{2}[^s\W])s$/, ''),
    )
    .join(' ');

/** Whole words only: there is no egg in an eggplant. */
export const isWithin = (part: string, whole: string) => part !== '' && ` ${whole} `.includes(` ${part} `);
