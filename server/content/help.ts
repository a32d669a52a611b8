import type { Faq, FaqModule, FaqSubModule } from '@contract/help';
import { htmlOf } from '@contract/rules/markdown';
import { inWords, readCatalogues, type Wording } from './catalogue';

type Question = { id: string; question: Wording; answer: Wording };
type Topic = { subModule: string; title: Wording; faqs: Question[] };
type Module = { module: string; title: Wording; order: number; subModules: Topic[] };

const modules = readCatalogues<Module>('help').sort((one, other) => one.order - other.order);

/** All questions, in the order in which parents read them. */
export const questions = modules.flatMap(({ module, subModules }) =>
  subModules.flatMap((topic) => topic.faqs.map((faq) => ({ ...faq, module, topic }))),
);
export type HelpQuestion = (typeof questions)[number];

export const helpModules = (): FaqModule[] => modules.map(({ module, title }) => ({ module, title: inWords(title) }));

export const topicsOf = (module: string): FaqSubModule[] =>
  (modules.find((one) => one.module === module)?.subModules ?? []).map(({ subModule, title }) => ({
    subModule,
    title: inWords(title),
  }));

export const questionFrom = ({ id, question, answer, module, topic }: HelpQuestion): Faq => ({
  id,
  title: inWords(question),
  content: htmlOf(inWords(answer)),
  module,
  subModule: topic.subModule,
  topic: inWords(topic.title),
});
