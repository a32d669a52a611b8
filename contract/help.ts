import type { z } from 'zod';
import { optional, paging, text } from './common';
import type { Id, Page } from './types';

// Questions and answers. Modules and sub-modules have fixed names, which screens ask for; `title` is what parents read.

const name = optional(text(200));
export const faqQuery = paging.extend({ name, module: name, subModule: name, category: name });

export type FaqModule = { module: string; title: string };
export type FaqSubModule = { subModule: string; title: string };
/** The content is HTML. */
export type Faq = { id: Id; title: string; content: string; module: string; subModule: string; topic: string };

export interface HelpCalls {
  'GET /cms/faq/modules': { answer: FaqModule[] };
  'GET /cms/faq/{module}/sub-modules': { answer: FaqSubModule[] };
  'GET /cms/faq/search': { data: z.infer<typeof faqQuery>; answer: Page<Faq> };
  'GET /cms/faq/{faqId}': { answer: Faq };
}
