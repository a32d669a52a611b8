import { writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { urgencyOf } from '../contract/rules/urgency';
import { featuresOf, letterOf, placeOf } from '../contract/rules/urgencyModel';
import { readRows } from '../server/content/catalogue';
import { readQuestions } from './learnAnswers';
import { linesOf, numbersFrom, shuffle } from './learning';

const rules = join(dirname(fileURLToPath(import.meta.url)), '../contract/rules');
/** Whom parents call by a name as often. */
const CHILD =
  /\b(?:(?:my|the|our|mera|mere|meri) )?(?:baby|son|daughter|toddler|beta|bete|beti)\b|(?:मेर[ाेी] )?(?<![\p{L}\p{M}])(?:बच्च[ाेी]|बेट[ाेी]|बेबी)(?![\p{L}\p{M}])/iu;
const NAMES = readRows('names/names.csv', (field) => ({ en: field('name').toLowerCase(), hi: field('name_hi') }));

const KINDS = ['choking', 'ambulance', 'doctor', 'parent', 'none'] as const;
type Kind = (typeof KINDS)[number];

const fileOf = (kind: Kind) => join(rules, 'urgencyMessages', `${kind}.txt`);
const readMessages = (kind: Kind) => linesOf(fileOf(kind));

type Example = { features: number[]; isSo: boolean };

const ROUNDS = 30;
const STEP = 0.3;
/** Of each message so much is left out each time, so that none is known by a single word. */
const LEFT_OUT = 0.4;
/** An emergency that is missed weighs more than a false alarm. */
const WEIGHT = 5;
/** What is so clearly on its side teaches nothing more; what is as far on the other as 1 counts no more than that. */
const CLEAR = 3;

/**
 * A linear model: whatever isn't clearly on its side moves the weights of what it has, the less the more they have moved.
 * What seems to stand in the wrong file doesn't turn the others round.
 */
function learnOnce(examples: Example[], size: number, seed: number) {
  const random = numbersFrom(seed);
  const weights = new Float64Array(size);
  const moved = new Float64Array(size).fill(1e-6);
  // The mean of the later rounds hangs less on the order in which messages came.
  const sums = new Float64Array(size);
  const order = examples.map(({ features, isSo }) => ({ places: features.map((one) => placeOf(one, size)), isSo }));
  for (let round = 0; round < ROUNDS; round++) {
    shuffle(order, random);
    for (const { places, isSo } of order) {
      const seen = places.filter(() => random() >= LEFT_OUT);
      const share = 1 / Math.sqrt(seen.length || 1);
      const side = isSo ? 1 : -1;
      const short = (CLEAR - side * share * seen.reduce((sum, place) => sum + weights[place]!, 0)) / (CLEAR + 1);
      if (short <= 0) continue;
      const slope = side * Math.min(1, short * short) * (isSo ? WEIGHT : 1) * share;
      for (const place of seen) {
        moved[place]! += slope * slope;
        weights[place]! += (STEP * slope) / Math.sqrt(moved[place]!);
      }
    }
    if (round >= ROUNDS / 2) for (let place = 0; place < size; place++) sums[place]! += weights[place]!;
  }
  return sums;
}

/** What lies near the border would fall to another side with every new message. The mean of several times moves less. */
const TIMES = 4;
function learn(examples: Example[], size: number) {
  const all = Array.from({ length: TIMES }, (_, time) => learnOnce(examples, size, time + 1));
  return Array.from({ length: size }, (_, place) =>
    letterOf(all.reduce((sum, sums) => sum + sums[place]!, 0) / TIMES / (ROUNDS / 2)),
  ).join('');
}

export function learnUrgency() {
  const random = numbersFrom(1);
  const messages = KINDS.flatMap((kind) => readMessages(kind).map((message) => ({ kind, message })));
  const isKnown = new Set(messages.map(({ message }) => message));
  /** A name says nothing about what has happened: each of them comes with all kinds of news. */
  const named = (message: string) =>
    message.replace(CHILD, (child) => {
      const { en, hi } = NAMES[Math.floor(random() * NAMES.length)]!;
      return /\p{Script=Devanagari}/u.test(child) ? hi : en;
    });
  const withNames = (all: { kind: Kind; message: string }[]) => [
    ...all,
    ...all.filter(({ message }) => CHILD.test(message)).map(({ kind, message }) => ({ kind, message: named(message) })),
  ];
  const exampleOf = ({ kind, message }: { kind: Kind; message: string }) => ({ kind, features: featuresOf(message) });
  const urgent = withNames(messages.filter(({ kind }) => kind !== 'none')).map(exampleOf);
  // What our texts answer is none either, unless it stands among the emergencies.
  const questions = readQuestions().filter(({ question }) => !isKnown.has(question));
  // The card comes while somebody types, so "he fell" must not alarm where "asleep" follows.
  const begun = readMessages('none').map((message) => {
    const words = message.split(' ');
    return words.slice(0, 1 + Math.floor(random() * words.length)).join(' ');
  });
  const others = [...readMessages('none'), ...questions.map(({ question }) => question), ...begun];
  const learnt = (examples: typeof urgent, size: number, isSo: (kind: Kind) => boolean) =>
    learn(
      examples.map(({ kind, features }) => ({ features, isSo: isSo(kind) })),
      size,
    );
  return {
    urgent: learnt(
      [...urgent, ...withNames(others.map((message) => ({ kind: 'none', message }))).map(exampleOf)],
      1 << 19,
      (kind) => kind !== 'none',
    ),
    parent: learnt(urgent, 1 << 15, (kind) => kind === 'parent'),
    doctor: learnt(urgent, 1 << 15, (kind) => kind === 'doctor'),
    choking: learnt(urgent, 1 << 15, (kind) => kind === 'choking'),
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

/** Counts what it doesn't know yet: lines with a kind, a tab and a message. */
export function judgeAlarm(file: string) {
  const rows = linesOf(file);
  const wrong = rows.filter((row) => {
    const [kind, message = ''] = row.split('\t');
    return (kind === 'none') === Boolean(urgencyOf(message));
  });
  const shareOf = (isUrgent: boolean) => {
    const count = (all: string[]) => all.filter((row) => row.startsWith('none\t') !== isUrgent).length;
    return `${count(wrong)} of ${count(rows)}`;
  };
  console.log(wrong.join('\n'));
  console.log(`Missed ${shareOf(true)} emergencies, took ${shareOf(false)} other messages for one.`);
}

export function learnAlarm() {
  tidy();
  writeFileSync(join(rules, 'urgencyWeights.json'), `${JSON.stringify(learnUrgency(), null, 2)}\n`);
}
