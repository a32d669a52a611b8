import { readFileSync } from 'node:fs';
import path from 'node:path';
import { featuresOf } from '@contract/rules/traces';

// What a question means is the sum of what its features mean, and it leads to the sections that mean the same. Meanings
// are learnt (scripts/learnAnswers.ts): so "dummy" finds "pacifier".

/** Each question is heard by several who learnt apart, since they seldom make the same mistake. */
export const HEARERS = 4;
/** A meaning is so many numbers. */
export const MEANING = 64;
/** As many as fit into 8 MB. */
const FEATURES = 57_000;
/** Where the meanings of features stand. What falls on one place for one hearer doesn't for the other. */
export const placeOf = (feature: number, hearer: number) => ((feature >>> (4 * hearer)) % FEATURES) * MEANING;

/** Texts by their ids, and how many sections they have. */
export type Text = { id: string; sections: number };
/** Of all texts one after the other: from where to where those of each stand. */
export function sectionsIn(texts: Text[]) {
  let end = 0;
  return texts.map(({ sections }): [number, number] => {
    end += sections;
    return [end - sections, end];
  });
}

const KINDS = ['features', 'texts', 'sections'] as const;
/** What each of them means. */
export type Hearer = Record<(typeof KINDS)[number], Float32Array>;
export const emptyHearer = (texts: Text[]): Hearer => ({
  features: new Float32Array(FEATURES * MEANING),
  texts: new Float32Array(texts.length * MEANING),
  sections: new Float32Array(sectionsIn(texts).at(-1)![1] * MEANING),
});

type Head = {
  /** Of the questions from which all this was learnt. */
  fingerprint: string;
  texts: Text[];
  /** What the largest number of each kind stands for, by hearer. */
  largest: Record<(typeof KINDS)[number], number>[];
};

export const LEARNT = path.join(import.meta.dirname, 'learnt.bin');
const BYTE = 127;
/** So many numbers fit into half a byte, on both sides of 0. */
const HALF = 7;

/**
 * What features mean takes nearly all of the file, so two numbers share a byte, and what the largest of a meaning stands for
 * comes first. Coarse numbers for twice as many features find more than exact ones.
 */
function packFeatures(numbers: Float32Array, largest: number) {
  const units = new Uint8Array(numbers.length / MEANING);
  const pairs = new Uint8Array(numbers.length / 2);
  units.forEach((_, feature) => {
    const meaning = numbers.subarray(feature * MEANING, (feature + 1) * MEANING);
    const most = meaning.reduce((so, one) => Math.max(so, Math.abs(one)), 0);
    const unit = Math.max(1, Math.ceil((most / largest) * 255));
    units[feature] = unit;
    const half = (at: number) => Math.round((meaning[at]! / largest / unit) * 255 * HALF) + HALF;
    for (let at = 0; at < MEANING; at += 2) pairs[(feature * MEANING + at) / 2] = half(at) | (half(at + 1) << 4);
  });
  return [units, pairs];
}

/** A line of JSON, then the numbers of each hearer. */
export function packLearnt(fingerprint: string, texts: Text[], hearers: Hearer[]) {
  const largestOf = (numbers: Float32Array) => numbers.reduce((most, one) => Math.max(most, Math.abs(one)), 0);
  const largest = hearers.map(({ features, texts, sections }) => ({
    features: largestOf(features),
    texts: largestOf(texts),
    sections: largestOf(sections),
  }));
  const head: Head = { fingerprint, texts, largest };
  const bytes = hearers.flatMap((hearer, number) => {
    const whole = (kind: 'texts' | 'sections') =>
      Int8Array.from(hearer[kind], (one) => Math.round((one / largest[number]![kind]) * BYTE));
    return [...packFeatures(hearer.features, largest[number]!.features), whole('texts'), whole('sections')];
  });
  return Buffer.concat([Buffer.from(`${JSON.stringify(head)}\n`), ...bytes.map(({ buffer }) => Buffer.from(buffer))]);
}

function unpackLearnt(file: Buffer) {
  let from = file.indexOf('\n') + 1;
  const { fingerprint, texts, largest } = JSON.parse(file.toString('utf8', 0, from)) as Head;
  const sections = sectionsIn(texts);
  const takeBytes = (count: number) => {
    from += count;
    return file.subarray(from - count, from);
  };
  const take = (count: number, unit: number) => {
    const bytes = takeBytes(count * MEANING);
    return { numbers: new Int8Array(bytes.buffer, bytes.byteOffset, bytes.length), unit: unit / BYTE };
  };
  const hearers = largest.map((most) => ({
    features: {
      units: takeBytes(FEATURES),
      pairs: takeBytes((FEATURES * MEANING) / 2),
      unit: most.features / 255 / HALF,
    },
    texts: take(texts.length, most.texts),
    sections: take(sections.at(-1)![1], most.sections),
  }));
  return { fingerprint, texts, sections, hearers };
}

let learnt: ReturnType<typeof unpackLearnt> | undefined;
/** Read when somebody asks for the first time. */
export const openLearnt = () => (learnt ??= unpackLearnt(readFileSync(LEARNT)));

type Learnt = ReturnType<typeof unpackLearnt>['hearers'][number];
type Numbers = Learnt['texts'];

function meaningOf(features: number[], { units, pairs, unit }: Learnt['features'], hearer: number) {
  const meaning = new Float64Array(MEANING);
  for (const feature of features) {
    const from = placeOf(feature, hearer);
    const own = units[from / MEANING]!;
    for (let at = 0; at < MEANING; at += 2) {
      const pair = pairs[(from + at) / 2]!;
      meaning[at]! += ((pair & 15) - HALF) * own;
      meaning[at + 1]! += ((pair >> 4) - HALF) * own;
    }
  }
  return meaning.map((one) => (one * unit) / Math.sqrt(features.length));
}

/** How probable each of them is: the mean of what the hearers hold, so that nobody is sure where they don't agree. */
function sharesOf(meanings: Float64Array[], kinds: Numbers[], [first, end]: [number, number]) {
  const shares = new Array<number>(end - first).fill(0);
  meanings.forEach((meaning, hearer) => {
    const { numbers, unit } = kinds[hearer]!;
    const scores = shares.map((_, place) => {
      const from = (first + place) * meaning.length;
      return meaning.reduce((sum, one, at) => sum + one * numbers[from + at]!, 0) * unit;
    });
    const most = Math.max(...scores);
    const powers = scores.map((score) => Math.exp(score - most));
    const all = powers.reduce((sum, power) => sum + power, 0) * meanings.length;
    powers.forEach((power, place) => {
      shares[place]! += power / all;
    });
  });
  return shares;
}

/** A text that may answer a question, and how probable that is. */
export type Heard = { id: string; certainty: number; sections: () => number[] };

/** All texts, the likeliest first. */
export function hear(question: string): Heard[] {
  const { texts, sections, hearers } = openLearnt();
  const features = featuresOf(question);
  const meanings = hearers.map((hearer, number) => meaningOf(features, hearer.features, number));
  const shares = sharesOf(
    meanings,
    hearers.map((hearer) => hearer.texts),
    [0, texts.length],
  );
  return texts
    .map(({ id }, text) => ({
      id,
      certainty: shares[text]!,
      /** How probable each section is, if it is this text. */
      sections: () =>
        sharesOf(
          meanings,
          hearers.map((hearer) => hearer.sections),
          sections[text]!,
        ),
    }))
    .sort((one, other) => other.certainty - one.certainty);
}
