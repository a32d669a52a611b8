import { TEMPERATURE_UNIT } from '../codes';
import { plainLetters, plainWords } from './names';
import { isYoung, warningOf } from './temperature';
import { FILLERS, MEANINGS, SIGNS, SIGNS_OF_CHOKING, SIGNS_OF_YOUNG } from './urgencyWords';

/** Whom a question needs before any answer: an ambulance, a doctor at once, somebody for a parent who can't go on. */
export type Urgency = 'ambulance' | 'doctor' | 'parent';

// Words as they are typed at night

/** Without the apostrophe in "can't" and the second p in "floppy", which are left out as often as not. */
const wordsOf = (text: string) =>
  plainWords(text.replace(/['’‘`]/g, ''))
    .replace(/([b-df-hj-np-tv-z])\1/g, '$1')
    .split(' ');

/** From here on a word may have a slip in it and is still itself. */
const LONG = 7;
/** But these are words of their own. */
const OTHERS = new Set(wordsOf('cooking choosing walking blending shallow confuse'));

/** What is left of a word without one of its letters: two words that differ by one slip have such a form in common. */
const slips = (word: string) =>
  word.length < LONG ? [] : [...word].map((_, at) => `~${word.slice(0, at)}${word.slice(at + 1)}`);
const beginnings = (word: string) => [...word].map((_, at) => `${word.slice(0, at + 1)}*`);
const formsOf = (word: string) => [word, ...(OTHERS.has(word) ? [] : [`~${word}`, ...slips(word)])];

const meanings = new Map<string, Set<string>>();
for (const [meaning, said] of Object.entries(MEANINGS)) {
  for (const one of said.split(' ')) {
    const word = wordsOf(one)[0]!;
    for (const form of one.endsWith('*') ? [`${word}*`] : formsOf(word))
      meanings.set(form, (meanings.get(form) ?? new Set()).add(meaning));
  }
}

/** A word, and what it means. */
const read = (word: string) => ({
  word,
  means: new Set([...formsOf(word), ...beginnings(word)].flatMap((form) => [...(meanings.get(form) ?? [])])),
});
type Sentence = ReturnType<typeof read>[];

// Signs, as they are written in the table

/** How many words may stand between what belongs together. */
const NEAR = 8;
const SOON = 4;

type Span = [first: number, last: number];
type Find = (sentence: Sentence) => Span[];

/** "The floppy hat", "the blanket is blue": told of a thing, not of a child. */
const isOfThing = (sentence: Sentence, at: number) =>
  sentence[at + 1]?.means.has('thing') || (sentence[at - 1]?.means.has('is') && sentence[at - 2]?.means.has('thing'));

function finder(name: string): Find {
  const literal = wordsOf(name)[0]!;
  const describes = ['blue', 'purple', 'limp'].includes(name);
  return (sentence) =>
    sentence.flatMap(({ word, means }, at): Span[] => {
      const isSaid = name in MEANINGS ? means.has(name) : word === literal;
      return isSaid && !(describes && isOfThing(sentence, at)) ? [[at, at]] : [];
    });
}

const fillers = new Set(wordsOf(FILLERS));
const isRightAfter = (sentence: Sentence, last: number, next: number) =>
  last < next && sentence.slice(last + 1, next).every(({ word }) => fillers.has(word));

/** `not+wake`, `i>harm>child` */
function inOrder(chain: string): Find {
  const [first = '', ...rest] = chain.split(/(?=[>+])/);
  return rest.reduce<Find>((before, link) => {
    const next = finder(link.slice(1));
    const follows = (sentence: Sentence, last: number, at: number) =>
      link[0] === '+' ? isRightAfter(sentence, last, at) : last < at && at - last <= SOON;
    return (sentence) =>
      before(sentence).flatMap(([from, last]) =>
        next(sentence).flatMap(([at]): Span[] => (follows(sentence, last, at) ? [[from, at]] : [])),
      );
  }, finder(first));
}

function sign(written: string) {
  const parts = written.split(' ');
  const wanted = parts.filter((part) => !part.startsWith('!')).map(inOrder);
  const unwanted = parts.filter((part) => part.startsWith('!')).map((part) => inOrder(part.slice(1)));
  const together = (sentence: Sentence) =>
    wanted.reduce<Span[]>(
      (spans, find) =>
        spans.length
          ? find(sentence).flatMap(([from, to]) =>
              spans
                .map(([first, last]): Span => [Math.min(first, from), Math.max(last, to)])
                .filter(([first, last]) => last - first <= NEAR),
            )
          : [],
      wanted[0]!(sentence),
    ).length > 0;
  return (sentence: Sentence) => together(sentence) && !unwanted.some((find) => find(sentence).length);
}

const signsIn = (rows: string[]) => rows.flatMap((row) => row.split(', ')).map(sign);
const signs = Object.entries(SIGNS).map(([urgency, rows]) => ({ urgency: urgency as Urgency, all: signsIn(rows) }));
const signsOfYoung = signsIn(SIGNS_OF_YOUNG);
const signsOfChoking = signsIn(SIGNS_OF_CHOKING);

// Ages and temperatures

const NUMBERS = 'one two three four five six seven eight nine ten eleven twelve'.split(' ');
const AGE = new RegExp(
  `(?<!\\b(?:for|since|last|past|every|after|in|only) )(?<![\\d.,])(\\d+(?:[.,]\\d+)?|\\b(?:${NUMBERS.join('|')}))[ -]*` +
    '(day|week|wk|month|year|yr|दिन|हफ्|महीन|साल|din\\b|haft|mahin|saal\\b)[^\\s-]*(?! (?:से|se|ago|later)\\b)(?! से)',
);
const MONTHS: [units: string[], months: number][] = [
  [['day', 'दिन', 'din'], 1 / 30.4],
  [['week', 'wk', 'हफ्', 'haft'], 1 / 4.35],
  [['month', 'महीन', 'mahin'], 1],
  [['year', 'yr', 'साल', 'saal'], 12],
];

/** In months, as far as the question itself says how old the child is. */
export function ageNamed(question: string): number | undefined {
  const text = plainLetters(question);
  if (/\bnew ?born\b|नवजात/.test(text)) return 0;
  const [, amount, unit] = AGE.exec(text) ?? [];
  if (!amount || !unit) return undefined;
  const count = NUMBERS.includes(amount) ? NUMBERS.indexOf(amount) + 1 : Number(amount.replace(',', '.'));
  return count * MONTHS.find(([units]) => units.includes(unit))![1];
}

const DEGREES = /(?<![\d.,])(3[3-9]|4[0-2]|9[2-9]|10[0-9])(?:[.,](\d))?(?!\d)( ?(?:°|degree|deg\b|[cf]\b|डिग्री))?/g;
const BELOW_F = 43;

/** Whether it names a temperature that needs a doctor at once at this age. */
function namesDanger(question: string, sentences: Sentence[], ageInMonths: number) {
  const tellsOf = (...meanings: string[]) =>
    sentences.some((sentence) => sentence.some(({ means }) => meanings.some((one) => means.has(one))));
  if (tellsOf('surroundings')) return false;
  const isMeasured = tellsOf('fever', 'temperature');
  return [...plainLetters(question).matchAll(DEGREES)].some(([, whole, tenth = 0, unit]) => {
    const temperature = Number(`${whole}.${tenth}`);
    const reading = { temperature, unit: temperature < BELOW_F ? TEMPERATURE_UNIT.C : TEMPERATURE_UNIT.F };
    const warning = (unit || isMeasured) && warningOf(reading, { ageInMonths });
    return warning && warning !== 'highFever';
  });
}

const sentencesOf = (question: string) =>
  question.split(/[.!?।\n]+(?!\d)/).map((sentence) => wordsOf(sentence).map(read));
const shows = (sentences: Sentence[], all: typeof signsOfYoung) =>
  sentences.some((sentence) => all.some((isIn) => isIn(sentence)));

/** The age in months is that of the baby in the app; what the question itself says counts more. */
export function urgencyOf(question: string, ageInMonths = Number.POSITIVE_INFINITY): Urgency | undefined {
  const sentences = sentencesOf(question);
  const found = signs.find(({ all }) => shows(sentences, all))?.urgency;
  if (found) return found;
  const age = ageNamed(question) ?? ageInMonths;
  const isIll = (isYoung(age) && shows(sentences, signsOfYoung)) || namesDanger(question, sentences, age);
  return isIll ? 'doctor' : undefined;
}

/** What to do then can't wait for the ambulance. */
export const isChoking = (question: string) => shows(sentencesOf(question), signsOfChoking);
