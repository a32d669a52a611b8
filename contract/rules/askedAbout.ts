import { isWithin, plainWords } from './names';
import { isSpokenAs } from './spokenAs';

type Child = { id: string; firstName: string };

const wordsIn = (text: string) => text.match(/[\p{L}\p{M}]+/gu) ?? [];

/** Whoever writes Hindi writes a child's name in its letters too, whichever the family has entered, and the other way round. */
const isHeard = (name: string, words: string[]) =>
  wordsIn(name).every((part) => words.some((word) => isSpokenAs(word, part) || isSpokenAs(part, word)));

/**
 * Whom of the family a question may concern: those it names, then the one who is shown. He stays in it, as "Will" and
 * "May" stand in other questions too.
 */
export function askedAbout<Known extends Child>(question: string, family: Known[], shownId?: string): Known[] {
  const [words, spoken] = [plainWords(question), wordsIn(question)];
  const named = family.filter(({ firstName }) => isWithin(plainWords(firstName), words) || isHeard(firstName, spoken));
  return [...named, ...family.filter((child) => child.id === shownId && !named.includes(child))];
}
