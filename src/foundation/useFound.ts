import type { TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';

interface FoundPage<Entry> {
  results: Entry[];
  pagination: { totalCount: number; currentPage: number; size: number };
}

/** What is known already, and what the next page adds: entries that were added meanwhile shift the pages. */
function joined<Entry extends { id: string }>(known: FoundPage<Entry>, next: FoundPage<Entry>): FoundPage<Entry> {
  const ids = new Set(known.results.map(({ id }) => id));
  return { ...next, results: [...known.results, ...next.results.filter(({ id }) => !ids.has(id))] };
}

/** The first page of a search by GraphQL; `loadMore` adds the next one. */
export function useFound<Field extends string, Entry extends { id: string }, Search extends { page: number }>(
  document: TypedDocumentNode<Record<Field, FoundPage<Entry>>, { searchDTO: Search }>,
  field: Field,
  searchDTO: Search,
  skip = false,
) {
  const { data, loading, error, refetch, fetchMore } = useQuery(document, {
    variables: { searchDTO },
    skip,
  });
  const found = data?.[field];
  const hasMore = !!found && found.pagination.totalCount > found.results.length;

  function loadMore() {
    if (loading || !hasMore) return;
    fetchMore({
      variables: { searchDTO: { ...searchDTO, page: found.pagination.currentPage + 1 } },
      updateQuery: (before, { fetchMoreResult: next }) => ({ ...next, [field]: joined(before[field], next[field]) }),
    }).catch(() => {}); // the end of the list is still there to be reached again
  }
  return {
    results: found?.results,
    isLoading: loading,
    hasFailed: !!error,
    hasMore,
    loadMore,
    reload: () => refetch().catch(() => {}),
  };
}
