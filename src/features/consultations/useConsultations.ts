import { usePages } from '@/foundation/store/usePages';
import { getMyQuestionList } from './calls';

/** The parent's own questions, last change first. */
export const useConsultations = () =>
  usePages(getMyQuestionList, (page) => ({ data: { ...page, sortBy: 'updatedDate', sortOrder: 1 } }));
