import { MINUTE_MS } from '../foundation/time';
import type { Services } from '../services';

const KEPT = 5 * MINUTE_MS;

type Kept = Map<string, { at: number; answer: Promise<unknown> }>;
const known = new WeakMap<Services, Kept>();

/** An answer of the last minutes, for questions that read what all families have ever written. */
export function recent<Answer>(services: Services, question: string, find: () => Promise<Answer>): Promise<Answer> {
  const answers: Kept = known.get(services) ?? new Map();
  known.set(services, answers);
  const now = services.settings.now().getTime();
  const before = answers.get(question);
  if (before && Math.abs(now - before.at) < KEPT) return before.answer as Promise<Answer>;
  const answer = find();
  answers.set(question, { at: now, answer });
  answer.catch(() => answers.delete(question));
  return answer;
}
