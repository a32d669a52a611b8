import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Urgency } from '../contract/rules/urgency';
import { PLACES, placesOf, written } from '../contract/rules/urgencyModel';

const rules = join(dirname(fileURLToPath(import.meta.url)), '../contract/rules');
const KINDS = ['ambulance', 'doctor', 'parent', 'none'] as const;
type Kind = Urgency | 'none';

const fileOf = (kind: Kind) => join(rules, 'urgencyMessages', `${kind}.txt`);
const readMessages = (kind: Kind) => readFileSync(fileOf(kind), 'utf8').split('\n').filter(Boolean);

type Example = { places: number[]; isSo: boolean };

/** The same on every machine and in every year: no chance, and no arithmetic that processors or engines do in ways of their own. */
function chance() {
  let state = 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return (state >>> 0) / 2 ** 32;
  };
}

const ROUNDS = 30;
const STEP = 0.3;
/** Of each message so much is left out each time, so that none is known by a single word. */
const LEFT_OUT = 0.6;

/** A linear model: whatever isn't clearly on its side moves the weights of what it has, the less the more they have moved. */
function learn(examples: Example[]) {
  const random = chance();
  const weights = new Float64Array(PLACES);
  const moved = new Float64Array(PLACES).fill(1e-6);
  const order = [...examples];
  for (let round = 0; round < ROUNDS; round++) {
    for (let at = order.length - 1; at > 0; at--) {
      const other = Math.floor(random() * (at + 1));
      [order[at], order[other]] = [order[other]!, order[at]!];
    }
    for (const { places, isSo } of order) {
      const seen = places.filter(() => random() >= LEFT_OUT);
      const share = 1 / Math.sqrt(seen.length || 1);
      const side = isSo ? 1 : -1;
      const short = 1 - side * share * seen.reduce((sum, place) => sum + weights[place]!, 0);
      if (short <= 0) continue;
      const slope = side * short * share;
      for (const place of seen) {
        moved[place]! += slope * slope;
        weights[place]! += (STEP * slope) / Math.sqrt(moved[place]!);
      }
    }
  }
  return written(weights);
}

export function learnUrgency() {
  const all = KINDS.flatMap((kind) => readMessages(kind).map((message) => ({ kind, places: placesOf(message) })));
  const urgent = all.filter(({ kind }) => kind !== 'none');
  const learnt = (examples: typeof all, isSo: (kind: Kind) => boolean) =>
    learn(examples.map(({ kind, places }) => ({ places, isSo: isSo(kind) })));
  return {
    urgent: learnt(all, (kind) => kind !== 'none'),
    parent: learnt(urgent, (kind) => kind === 'parent'),
    doctor: learnt(urgent, (kind) => kind === 'doctor'),
  };
}

/** Sorted, and each once: two who add some at the same time seldom touch the same line. */
function tidy() {
  const seen = new Map<string, Kind>();
  for (const kind of KINDS) {
    const messages = [...new Set(readMessages(kind).map((message) => message.trim()))].filter(Boolean).sort();
    for (const message of messages) {
      const before = seen.get(message);
      if (before) throw new Error(`"${message}" stands in ${before}.txt and in ${kind}.txt.`);
      seen.set(message, kind);
    }
    writeFileSync(fileOf(kind), `${messages.join('\n')}\n`);
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  tidy();
  writeFileSync(join(rules, 'urgencyWeights.json'), `${JSON.stringify(learnUrgency(), null, 2)}\n`);
}
