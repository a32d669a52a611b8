import type { DocumentNode, OperationVariables } from '@apollo/client';
import { graphqlClient } from '@/foundation/graphql';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { useInFront } from './navigation';

interface Marks<Item> {
  /** Asks for all of them: one that isn't on the list could never be taken back. */
  list: { query: DocumentNode; variables: OperationVariables };
  /** Where they stand in its answer. */
  field: string;
  /** The list with a new one in its place. */
  joined: (others: Item[], item: Item) => Item[];
  change: (
    item: Item,
    isMarked: boolean,
  ) => { mutation: DocumentNode; variables: OperationVariables; optimisticResponse: Record<string, unknown> };
  /** The key of what is said when it couldn't be done. */
  failure: string;
}

/** What a user marks to find it again. One list stands behind every heart, so that all of them agree. */
export function marksOf<Item extends { id: string }>({ list, field, joined, change, failure }: Marks<Item>) {
  const refresh = () => graphqlClient.query({ ...list, fetchPolicy: 'network-only' }).catch(() => {});
  return {
    /** For screens that show marks: another phone may have changed them since. */
    useFresh: () =>
      useInFront(() => {
        refresh();
      }),

    /** Shows at once what was asked for, and takes it back where the server can't be reached. */
    async mark(item: Item, isMarked: boolean) {
      try {
        await graphqlClient.mutate({
          ...change(item, isMarked),
          update: (cache) =>
            cache.updateQuery<Record<string, { results: Item[] }>>(list, (before) => {
              const page = before?.[field];
              if (!page) return undefined;
              const others = page.results.filter(({ id }) => id !== item.id);
              return { [field]: { ...page, results: isMarked ? joined(others, item) : others } };
            }),
        });
        if (!graphqlClient.readQuery(list)) await refresh(); // it couldn't be read before: the heart would stay as it was
      } catch {
        showToast({ text1: localize(failure) });
      }
    },
  };
}
