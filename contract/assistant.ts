import { z } from 'zod';
import { QUESTION_LENGTH } from './codes';
import { draft, id, optional, paging, text } from './common';
import type { Id, Iso, Page } from './types';

export const questionBody = z.object({
  question: text(QUESTION_LENGTH).min(1),
  /** The baby that it is about. */
  patientId: optional(id),
  ...draft,
});
export const historyQuery = paging.pick({ page: true });

type AnsweredQuestion = { id: Id; question: string; answer: string; createdDate: Iso };

export interface AssistantCalls {
  /** The answer is Markdown. */
  'POST /ask-wfd/ask': { data: z.infer<typeof questionBody>; answer: string };
  /** The next question is understood by itself. The history stays. */
  'PUT /ask-wfd/clear-conversation': { answer: true };
  'POST /ask-wfd/search?': { data: z.infer<typeof historyQuery>; answer: Page<AnsweredQuestion> };
}
