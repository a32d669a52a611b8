import type { Id, Pagination, UserId } from '@contract/types';
import { PAGE_SIZE } from '@/foundation/config';
import type { Operation } from '@/foundation/graphql';
import { ask, questionBy } from '@/foundation/store/operations';
import { usePagedAnswer } from '@/foundation/store/usePages';
import {
  GET_ALL_TOP_CONTRIBUTORS_BY_GROUPID,
  GET_COMMUNITY_MEMBER_BLOCKEDUSER,
  GET_COMMUNITY_MEMBER_BY_GROUPID,
  GET_COMMUNITY_MEMBER_FOLLOWERS,
  GET_COMMUNITY_MEMBER_FOLLOWING,
  GET_COMMUNITY_MEMBER_SEARCH,
} from './memberDocuments';
import { type Member, ofBlock, ofFollow, ofGroupMember } from './members';

type Place = { page: number; size: number };
interface Asked {
  question: string;
  page: (place: Place) => Promise<{ results: Member[]; pagination: Pagination } | undefined>;
}

/** Which members a list shows. */
export type MembersOf =
  | { show: 'following' | 'followers'; userId: UserId }
  | { show: 'members' | 'contributors'; groupId: Id }
  | { show: 'blocked' }
  | { show: 'found'; text: string };

function by<Data, Variables extends Record<string, unknown>>(
  document: Operation<Data, Variables>,
  variablesOf: (place: Place) => Variables,
  read: (data: Data) => { results: Member[]; pagination: Pagination },
): Asked {
  return {
    question: questionBy(document, variablesOf({ page: 0, size: 0 })),
    async page(place) {
      const outcome = await ask(document, variablesOf(place));
      return outcome.ok ? read(outcome.data) : undefined;
    },
  };
}

function askedFor(list: MembersOf): Asked {
  switch (list.show) {
    case 'following':
      return by(
        GET_COMMUNITY_MEMBER_FOLLOWING,
        (place) => ({ ...place, userId: list.userId }),
        ({ community_member_getFollowing: { results, counts, pagination } }) => ({
          results: results.map((row) => ofFollow(row, counts)),
          pagination,
        }),
      );
    case 'followers':
      return by(
        GET_COMMUNITY_MEMBER_FOLLOWERS,
        (place) => ({ ...place, userId: list.userId }),
        ({ community_member_getFollowers: { results, counts, pagination } }) => ({
          results: results.map((row) => ofFollow(row, counts)),
          pagination,
        }),
      );
    case 'members':
      return by(
        GET_COMMUNITY_MEMBER_BY_GROUPID,
        (place) => ({ ...place, groupId: list.groupId }),
        ({ community_member_getByGroupId: { results, pagination } }) => ({
          results: results.map(ofGroupMember),
          pagination,
        }),
      );
    case 'contributors':
      return by(
        GET_ALL_TOP_CONTRIBUTORS_BY_GROUPID,
        (place) => ({ ...place, groupId: list.groupId }),
        ({ community_member_getTopContributors: { results, pagination } }) => ({
          results: results.map(ofGroupMember),
          pagination,
        }),
      );
    case 'blocked':
      return by(
        GET_COMMUNITY_MEMBER_BLOCKEDUSER,
        (place) => place,
        ({ community_member_getBlockedUsers: { results, pagination } }) => ({
          results: results.map(ofBlock),
          pagination,
        }),
      );
    case 'found':
      return by(
        GET_COMMUNITY_MEMBER_SEARCH,
        (place) => ({ searchDTO: { ...place, autoComplete: true as const, name: list.text } }),
        ({ community_member_search: { results, pagination } }) => ({ results: results.map(ofGroupMember), pagination }),
      );
  }
}

/** A list of members, page after page. Without a list nothing is asked. */
export function useMembers(list: MembersOf | undefined) {
  const asked = list && askedFor(list);
  return usePagedAnswer<{ results: Member[]; pagination: Pagination }>(
    asked?.question,
    async ({ page = 1, size = PAGE_SIZE }) => {
      const data = await asked!.page({ page, size });
      return data ? { ok: true, data } : { ok: false };
    },
    PAGE_SIZE,
  );
}
