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
