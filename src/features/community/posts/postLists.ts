import type { Id, UserId } from '@contract/types';
import { ask, questionBy } from '@/foundation/store/operations';
import type { Outcome } from '@/foundation/store/outcome';
import {
  GET_COMMUNITY_POST_GET_FAVOURITES,
  GET_COMMUNITY_POST_GETMYFEED,
  GET_COMMUNITY_POST_REPORTED,
  GET_COMMUNITY_POST_SEARCH,
} from '../documents';
import type { Page, PostPage, PostSearch } from '../types';

/** Which posts a list shows, and in which order. */
export type PostListOf =
  | { show: 'forYou' | 'trending' | 'recent' | 'reported' }
  | { show: 'favourites' | 'member'; userId: UserId }
  | { show: 'groupTrending' | 'groupLatest'; groupId: Id }
  | { show: 'found'; text: string };

/** What is asked, but for the page. */
interface Asked {
  question: string;
  page: (paging: Page) => Promise<Outcome<Record<string, PostPage>>>;
}

function search(rules: Omit<PostSearch, keyof Page | 'sortOrder'>): Asked {
  const newestFirst = { ...rules, sortOrder: 1 } as const;
  return {
    question: questionBy(GET_COMMUNITY_POST_SEARCH, newestFirst),
    page: (paging) => ask(GET_COMMUNITY_POST_SEARCH, { searchDTO: { ...paging, ...newestFirst } }),
  };
}

export function askedFor(list: PostListOf): Asked {
  switch (list.show) {
    case 'forYou':
      return {
        question: questionBy(GET_COMMUNITY_POST_GETMYFEED, {}),
        page: (paging) => ask(GET_COMMUNITY_POST_GETMYFEED, paging),
      };
    case 'trending':
      return search({ sortBy: 'viewCount' });
    case 'recent':
      return search({ sortBy: 'updatedDate' });
    case 'found':
      return search({ sortBy: 'id', name: list.text });
    case 'groupTrending':
      return search({ sortBy: 'updatedDate', groupId: list.groupId, isTrending: true, isNew: false });
    case 'groupLatest':
      return search({ sortBy: 'updatedDate', groupId: list.groupId, isTrending: false, isNew: true });
    case 'member':
      return search({ sortBy: 'updatedDate', createdById: list.userId });
    case 'favourites': {
      const { userId: createdById } = list;
      return {
        question: questionBy(GET_COMMUNITY_POST_GET_FAVOURITES, { createdById }),
        page: (paging) => ask(GET_COMMUNITY_POST_GET_FAVOURITES, { ...paging, createdById }),
      };
    }
    case 'reported':
      return {
        question: questionBy(GET_COMMUNITY_POST_REPORTED, {}),
        page: ({ page, seen }) => ask(GET_COMMUNITY_POST_REPORTED, { page, seen }),
      };
  }
}
