import { isWithin, plainWords } from './names';

type Child = { id: string; firstName: string };

/**
 * Whom of the family a question may concern: those it names, then the one who is shown. He stays in it, as "Will" and
 * "May" stand in other questions too.
 */
export function askedAbout<Known extends Child>(question: string, family: Known[], shownId?: string): Known[] {
  const words = plainWords(question);
  const named = family.filter(({ firstName }) => isWithin(plainWords(firstName), words));
  return [...named, ...family.filter((child) => child.id === shownId && !named.includes(child))];
}
