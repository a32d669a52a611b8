import { plainLetters } from './names';

/** A message as it would be typed without signs and capitals, and with figures that all can read: १०१ is 101. */
export const plainMessage = (message: string) =>
  plainLetters(message).replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0)));

function hashOf(feature: string) {
  let hash = 2166136261;
  for (let at = 0; at < feature.length; at++) hash = Math.imul(hash ^ feature.charCodeAt(at), 16777619);
  return hash ^ (hash >>> 15);
}

const HINDI = 'कखगघङचछजझञटठडढणतथदधनपफबभमरलवशषसहंिीेैइईएऐुूोौॉउऊओऔऑ';
const LATIN = 'kkggnccjjnttddnttddnppbbmrlvssshniiiiiiiiuuuuuuuuuu';

/** A word as it sounds, roughly and without "a": साँस, saans and sans are one. */
const soundOf = (word: string) =>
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

/** So many letters make a piece of a word. */
const PIECE = 4;
/** So far apart two words still belong together. */
const NEAR = 2;

/**
 * By what a message is judged: its words, pieces of them, since they are typed in a hurry, and pairs of words. Words also
 * count by their sound: then Hindi is the same in both of its letters.
 */
export function featuresOf(message: string): number[] {
  const plain = plainMessage(message)
    .replace(/['’‘`]/g, '')
    .replace(/\d+([.,]\d+)?/g, ' # ');
  const words = plain.match(/[\p{L}\p{M}#]+/gu) ?? [];
  const sounds = words.map(soundOf);
  const features = new Set(['any message']);
  words.forEach((word, at) => {
    features
      .add(`word ${word}`)
      .add(`sound ${sounds[at]}`)
      .add(`next ${word} ${words[at + 1]}`);
    const whole = `<${word}>`;
    for (let from = 0; from + PIECE <= whole.length; from++) features.add(`piece ${whole.slice(from, from + PIECE)}`);
    for (const next of sounds.slice(at + 1, at + 1 + NEAR)) features.add(`pair ${sounds[at]} ${next}`);
  });
  return [...features].map(hashOf);
}

/** A weight is a letter. "m" says nothing, those after it speak for what was learnt, those before it against it. */
const NOTHING = 'm'.charCodeAt(0);
const STRONGEST = 'y'.charCodeAt(0) - NOTHING;
const LETTERS = 2;
export const letterOf = (weight: number) =>
  String.fromCharCode(NOTHING + Math.max(-STRONGEST, Math.min(STRONGEST, Math.round(weight * LETTERS))));

/** Where the weight of a feature stands, among a power of two. */
export const placeOf = (feature: number, size: number) => feature & (size - 1);

/** How much speaks for what was learnt, and if below 0 against it; 1 is certain. A long message weighs no more than a short one. */
export function scoreOf(weights: string, features: number[]) {
  const weightOf = (feature: number) => weights.charCodeAt(placeOf(feature, weights.length)) - NOTHING;
  return features.reduce((sum, feature) => sum + weightOf(feature), 0) / LETTERS / Math.sqrt(features.length);
}
