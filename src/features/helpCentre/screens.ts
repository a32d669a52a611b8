import type { Faq } from '@contract/help';
import type { Id } from '@contract/types';
import { screen } from '@/components/screen';

interface ListParams {
  /** Fixed names, as the server spells them; without them all questions are searched. */
  module?: string;
  subModule?: string;
}

export const screens = {
  HelpCenterHome: screen<{ source?: string }>(() => import('./HelpCenterHome')),
  FaqList: screen<ListParams>(() => import('./FaqList'), ['module', 'subModule']),
  FaqDetails: screen<{ faqId: Id; faqItem?: Faq }>(() => import('./FaqDetails'), ['faqId']),
};
