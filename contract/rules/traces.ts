import { plainLetters } from './names';

/** A message as it would be typed without signs and capitals, and with figures that all can read: १०१ is 101. */
export const plainMessage = (message: string) =>
  plainLetters(message).replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0)));

export function hashOf(feature: string) {
  let hash = 2166136261;
  for (let at = 0; at < feature.length; at++) hash = Math.imul(hash ^ feature.charCodeAt(at), 16777619);
  return hash ^ (hash >>> 15);
}

const HINDI = 'कखगघङचछजझञटठडढणतथदधनपफबभमरलवशषसहंिीेैइईएऐुूोौॉउऊओऔऑ';
const LATIN = 'kkggnccjjnttddnttddnppbbmrlvssshniiiiiiiiuuuuuuuuuu';

/** A word as it sounds, roughly and without "a": साँस, saans and sans are one. */
export const soundOf = (word: string) =>
  word
    .replace(/ं$/, '')
    .replace(/[ऀ-ॿ]/g, (letter) => LATIN[HINDI.indexOf(letter)] ?? '')
    .replace(/(?<=[bcdgjkpst])h/g, '')
    .replace(/[ay]/g, '')
    .replace(/e/g, 'i')
    .replace(/o/g, 'u')
    .replace(/f/g, 'p')
    .replace(/w/g, 'v')
    .replace(/(.)\1+/g, '$1');

/** A word typed in a hurry is still known by most of its pieces. */
export function piecesOf(word: string, length: number) {
  const whole = `<${word}>`;
  return Array.from({ length: Math.max(0, whole.length - length + 1) }, (_, from) => whole.slice(from, from + length));
}

/** Many a parent types no more: "38.4 this morning". */
const TEMPERATURE = /(?<![\d.,])(?:3[6-9]|4[01])[.,]\d(?!\d)/g;

/** So far apart two words still belong together. */
export const NEAR = 2;

/** Of figures only temperatures are known by themselves. */
export const wordsOf = (message: string): string[] =>
  plainMessage(message)
    .replace(/['’‘`]/g, '')
    .replace(TEMPERATURE, ' ° ')
    .replace(/\d+([.,]\d+)?/g, ' # ')
    .match(/[\p{L}\p{M}#°]+/gu) ?? [];

/** A number that stands for something in a message, and the words that it comes from. */
export type Trace = { feature: number; words: number[] };

/**
 * By what a message is judged: its words, pieces of them and pairs. Most go by their sound, so that Hindi is the same in
 * both of its letters.
 */
export function tracesOf(message: string): Trace[] {
  const words = wordsOf(message);
  const sounds = words.map(soundOf);
  const traces = new Map<string, number[]>([['any message', []]]);
  const add = (feature: string, ...from: number[]) => traces.has(feature) || traces.set(feature, from);
  words.forEach((word, at) => {
    const sound = sounds[at]!;
    add(`sound ${sound}`, at);
    for (const piece of piecesOf(word, 4)) add(`piece ${piece}`, at);
    for (const piece of piecesOf(sound, 3)) add(`heard ${piece}`, at);
    for (let next = at + 1; next <= at + NEAR && next < words.length; next++) {
      add(`pair ${sound} ${sounds[next]}`, at, next);
    }
  });
  return [...traces].map(([feature, from]) => ({ feature: hashOf(feature), words: from }));
}

export const featuresOf = (message: string) => tracesOf(message).map(({ feature }) => feature);
