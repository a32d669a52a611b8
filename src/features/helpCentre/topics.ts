import type { Faq, FaqModule, FaqSubModule } from '@contract/help';

export const ALL = '';

const plain = (name: string) => name.toLowerCase().replaceAll('-', ' ');

/** The topic that a screen asks for by a word of its own: "diaper-change" is "Diaper Change". */
export const topicIn = (topics: FaqSubModule[], asked: string) =>
  topics.find(({ subModule }) => plain(subModule) === plain(asked))?.subModule ?? ALL;

/** The modules that questions belong to, in the order in which they first appear. */
export function modulesIn(questions: Faq[], modules: FaqModule[]) {
  const titles = new Map(modules.map(({ module, title }) => [module, title]));
  return [...new Set(questions.map(({ module }) => module))].map((module) => ({
    value: module,
    title: titles.get(module) ?? module,
  }));
}
