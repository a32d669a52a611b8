import { hashOf, NEAR, piecesOf, soundOf, wordsOf } from './traces';

/** Whoever is in a hurry leaves out more than an "a": nhi is nahi, h is hai. */
const hurriedly = (sound: string) =>
  sound
    .replace(/z/g, 'j')
    .replace(/q/g, 'k')
    .replace(/(?<=.)h/g, '')
    .replace(/(.)\1+/g, '$1')
    .replace(/(?<=[iu])n$/, '')
    .replace(/^(h|n)$/, '$1i');

/**
 * By what the alarm judges a message. It heeds the letters too, and the next word as it stands; but of what a temperature
 * means the rules know more.
 */
export function featuresOf(message: string): number[] {
  const words = wordsOf(message).map((word) => (word === '°' ? '#' : word));
  const sounds = words.map((word) => hurriedly(soundOf(word)));
  const features = new Set(['any message']);
  words.forEach((word, at) => {
    features
      .add(`word ${word}`)
      .add(`sound ${sounds[at]}`)
      .add(`next ${word} ${words[at + 1]}`);
    for (const piece of piecesOf(word, 4)) features.add(`piece ${piece}`);
    for (const next of sounds.slice(at + 1, at + 1 + NEAR)) features.add(`pair ${sounds[at]} ${next}`);
  });
  return [...features].map(hashOf);
}

/** A weight is a letter, in halves. "?" says nothing, those after it speak for what was learnt, those before it against it. */
const NOTHING = '?'.charCodeAt(0);
const STRONGEST = 24;
export const letterOf = (weight: number) =>
  String.fromCharCode(NOTHING + Math.max(-STRONGEST, Math.min(STRONGEST, Math.round(weight * 2))));

/** Where the weight of a feature stands, among a power of two. */
export const placeOf = (feature: number, size: number) => feature & (size - 1);

/** How much speaks for what was learnt, and if below 0 against it. A long message weighs no more than a short one. */
export function scoreOf(weights: string, features: number[]) {
  const weightOf = (feature: number) => (weights.charCodeAt(placeOf(feature, weights.length)) - NOTHING) / 2;
  return features.reduce((sum, feature) => sum + weightOf(feature), 0) / Math.sqrt(features.length);
}
