import type { Baby } from '@contract/babies';
import type { Id } from '@contract/types';
import { screen } from '@/components/screen';

export const screens = {
  Ask_an_Expert_Home: screen(() => import('./AskAnExpertHome')),
  /** `typed` was meant for a doctor who has ended the conversation meanwhile. */
  Ask_Questions: screen<{ babyDetails?: Baby; typed?: string }>(() => import('./AskQuestion')),
  QuestionsList: screen(() => import('./QuestionsList')),
  EXPERT_RESPONSE: screen<{ questionItemId?: Id }>(() => import('./ExpertResponse'), ['questionItemId']),
};
