import { fork } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Trace, tracesOf } from '../contract/rules/traces';
import { isSure } from '../server/features/assistant/answers';
import {
  emptyHearer,
  HEARERS,
  type Hearer,
  hear,
  LEARNT,
  packLearnt,
  placeOf,
  MEANING as SIZE,
  sectionsIn,
  type Text,
} from '../server/features/assistant/finder';
import { allSources, NOTHING } from '../server/features/assistant/sources';
import { linesOf, numbersFrom, shuffle } from './learning';

export const QUESTIONS = join(import.meta.dirname, '../server/content/questions');

/** Without a section a question asks for the whole text. */
type Line = { id: string; at?: number; question: string };

/** From all files of the folder. */
export const readQuestions = (): Line[] =>
  readdirSync(QUESTIONS)
    .filter((name) => name.endsWith('.tsv'))
    .flatMap((name) => linesOf(join(QUESTIONS, name)))
    .map((line) => {
      const [id = '', at, question = ''] = line.split('\t');
      return { id, at: at ? Number(at) : undefined, question: question.trim() };
    });

/** Each question once, in the file of its shelf. New ones may come in a file of any name. */
export async function tidyQuestions() {
  const shelves = new Map((await allSources()).map(({ id, shelf, parts }) => [id, { shelf, sections: parts.length }]));
  shelves.set(NOTHING, { shelf: NOTHING, sections: 1 });
  const files = new Map<string, Set<string>>();
  for (const { id, at, question } of readQuestions()) {
    const text = shelves.get(id);
    if (!text || !((at ?? 0) < text.sections))
      throw new Error(`No text has the section "${id} ${at}", which this asks for: ${question}`);
    const file = files.get(text.shelf) ?? new Set();
    files.set(text.shelf, file.add([id, at, question].join('\t')));
  }
  for (const name of readdirSync(QUESTIONS)) if (name.endsWith('.tsv')) rmSync(join(QUESTIONS, name));
  for (const [shelf, lines] of files)
    writeFileSync(join(QUESTIONS, `${shelf}.tsv`), `${[...lines].sort().join('\n')}\n`);
}

export const fingerprintOf = (questions: Line[]) =>
  createHash('sha256')
    .update(
      questions
        .map(({ id, at, question }) => `${id} ${at} ${question}`)
        .sort()
        .join('\n'),
    )
    .digest('hex');

/** Titles belong to no section. */
type Example = { text: number; section?: number; traces: Trace[]; words: number };
function exampleOf(message: string, text: number, section?: number): Example {
  const traces = tracesOf(message);
  return { text, section, traces, words: Math.max(...traces.flatMap(({ words }) => words), 0) + 1 };
}
type Lesson = { texts: Text[]; examples: Example[] };

/** What the texts say themselves is learnt too, sentence by sentence; titles count three times. */
async function lessonFrom(questions: Line[]): Promise<Lesson> {
  const all = await allSources();
  const texts = [...all.map(({ id, parts }) => ({ id, sections: parts.length })), { id: NOTHING, sections: 1 }];
  const places = new Map(texts.map(({ id }, place) => [id, place]));
  const examples = all.flatMap(({ title, parts }, text) =>
    (['en', 'hi'] as const).flatMap((language) => {
      const named = exampleOf(title[language], text);
      const told = parts.flatMap((part, section) =>
        part[language]
          .split(/\n+|(?<=[.?!।]) /)
          .filter((sentence) => sentence.length > 15)
          .map((sentence) => exampleOf(sentence, text, section)),
      );
      return [named, named, named, ...told];
    }),
  );
  const asked = questions.map(({ id, at, question }) => exampleOf(question, places.get(id)!, at));
  return { texts, examples: [...examples, ...asked] };
}

/** Imported numbers are slow to read. */
const MEANING = SIZE;
const ROUNDS = 20;
const STEP = 0.3;
/** Of each message so much is left out each time, words and what is left of the others: so none is known by a single one. */
const WORDS_LEFT_OUT = 0.35;
const LEFT_OUT = 0.5;

/** e to the power of a number up to 0. */
function powerOfE(exponent: number) {
  if (exponent < -12) return 0;
  let power = 1 + exponent / 256;
  for (let time = 0; time < 8; time++) power *= power;
  return power;
}

/** How much two meanings have in common. Four sums are ready sooner than one. */
function likeness(meaning: Float64Array, all: Float32Array, from: number) {
  let one = 0;
  let two = 0;
  let three = 0;
  let four = 0;
  for (let at = 0; at < MEANING; at += 4) {
    one += meaning[at]! * all[from + at]!;
    two += meaning[at + 1]! * all[from + at + 1]!;
    three += meaning[at + 2]! * all[from + at + 2]!;
    four += meaning[at + 3]! * all[from + at + 3]!;
  }
  return one + two + three + four;
}

/**
 * Those among which a message has to choose, each with its meaning. Whatever it would be taken for wrongly moves away from
 * it, and the right one comes nearer, the less the more they have moved.
 */
function choiceOf(all: Float32Array) {
  const moved = new Float64Array(all.length / MEANING).fill(1e-4);
  const shares = new Float64Array(moved.length);
  /** Adds to `back` where the message itself should have been. */
  return (meaning: Float64Array, right: number, [first, end]: [number, number], step: number, back: Float64Array) => {
    let most = Number.NEGATIVE_INFINITY;
    for (let one = first; one < end; one++) {
      const score = likeness(meaning, all, one * MEANING);
      shares[one] = score;
      if (score > most) most = score;
    }
    let sum = 0;
    for (let one = first; one < end; one++) sum += shares[one] = powerOfE(shares[one]! - most);
    const length = likeness(meaning, meaning as unknown as Float32Array, 0) / MEANING;
    for (let one = first; one < end; one++) {
      const wrong = shares[one]! / sum - (one === right ? 1 : 0);
      if (Math.abs(wrong) < 1e-3) continue;
      moved[one]! += wrong * wrong * length;
      const by = (step * wrong) / Math.sqrt(moved[one]!);
      for (let at = 0, place = one * MEANING; at < MEANING; at++, place++) {
        back[at]! += wrong * all[place]!;
        all[place]! -= by * meaning[at]!;
      }
    }
  };
}

function learn({ texts, examples }: Lesson, number: number): Hearer {
  const random = numbersFrom(7 + number * 1000);
  const hearer = emptyHearer(texts);
  const { features } = hearer;
  for (let at = 0; at < features.length; at++) features[at] = (random() - 0.5) * 0.1;
  const moved = new Float64Array(features.length / MEANING).fill(1e-4);
  const chooseText = choiceOf(hearer.texts);
  const chooseSection = choiceOf(hearer.sections);
  const sections = sectionsIn(texts);
  const meaning = new Float64Array(MEANING);
  const back = new Float64Array(MEANING);
  for (let round = 0; round < ROUNDS; round++) {
    shuffle(examples, random);
    const step = STEP * (1 - round / ROUNDS);
    for (const { text, section, traces, words } of examples) {
      const isOut = Array.from({ length: words }, () => random() < WORDS_LEFT_OUT);
      const seen = traces
        .filter(({ words }) => !words.some((word) => isOut[word]) && random() >= LEFT_OUT)
        .map(({ feature }) => placeOf(feature, number));
      if (!seen.length) continue;
      const part = 1 / Math.sqrt(seen.length);
      meaning.fill(0);
      for (const from of seen) for (let at = 0; at < MEANING; at++) meaning[at]! += features[from + at]! * part;
      back.fill(0);
      const own = sections[text]!;
      chooseText(meaning, text, [0, texts.length], step, back);
      if (section !== undefined) chooseSection(meaning, own[0] + section, own, step, back);
      const slope = (likeness(back, back as unknown as Float32Array, 0) * part * part) / MEANING;
      for (const from of seen) {
        const place = from / MEANING;
        moved[place]! += slope;
        const by = (step * part) / Math.sqrt(moved[place]!);
        for (let at = 0; at < MEANING; at++) features[from + at]! -= by * back[at]!;
      }
    }
  }
  return hearer;
}

const thisFile = fileURLToPath(import.meta.url);
/** In a process of its own, since it takes a minute. */
const learnApart = (number: number) =>
  new Promise<Hearer>((resolve, reject) => {
    fork(thisFile, [String(number)], { serialization: 'advanced' })
      .on('message', (hearer) => resolve(hearer as Hearer))
      .on('exit', (code) => reject(new Error(`It ended with ${code}.`)));
  });
if (process.send && process.argv[1] === thisFile) {
  lessonFrom(readQuestions()).then((lesson) => process.send!(learn(lesson, Number(process.argv[2]))));
}

/** Takes a minute, and nothing where the questions are those of the last time. */
export async function learnAnswers() {
  const questions = readQuestions();
  const { texts } = await lessonFrom(questions);
  const hearers = await Promise.all(Array.from({ length: HEARERS }, (_, number) => learnApart(number)));
  writeFileSync(LEARNT, packLearnt(fingerprintOf(questions), texts, hearers));
}

export type Asked = { question: string; language: string; answers: string[] };

/**
 * Counts how often questions that it doesn't know yet lead to the right text, first and among the first three, how often a
 * wrong one is told as the answer, and how often any is where no text has one.
 */
export function judgeAnswers(file: string) {
  const asked = JSON.parse(readFileSync(file, 'utf8')) as Asked[];
  const counts: Record<
    string,
    Record<'asked' | 'first' | 'among three' | 'wrong told' | 'without answer' | 'claimed', number>
  > = {};
  for (const { question, language, answers } of asked) {
    counts[language] ??= { asked: 0, first: 0, 'among three': 0, 'wrong told': 0, 'without answer': 0, claimed: 0 };
    const count = counts[language];
    const heard = hear(question);
    const texts = heard.filter(({ id }) => id !== NOTHING);
    if (!answers.length) {
      count['without answer']++;
      count.claimed += Number(isSure(texts));
      continue;
    }
    const places = heard.slice(0, 3).map(({ id }) => answers.includes(id));
    count.asked++;
    count.first += Number(places[0]);
    count['among three'] += Number(places.includes(true));
    count['wrong told'] += Number(isSure(texts) && !answers.includes(texts[0]!.id));
  }
  console.table(counts);
}
