import type { Page } from '@contract/types';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { Outcome } from '@/foundation/store/outcome';
import { watchAppState } from '@/platform/appState';

interface Entry {
  id: string | number;
}

export interface Pages<Item> {
  /** What the items answer: those of another question are never shown. */
  of: string;
  items: Item[];
  /** The page to ask for next; nothing at the end of the list. */
  next?: number;
  /** Of all pages. */
  total: number;
  state: 'loading' | 'ready' | 'failed';
}

const FIRST = 1;
const nothing = <Item>(of: string): Pages<Item> => ({ of, items: [], next: FIRST, total: 0, state: 'loading' });

/** The list with one more page. Whatever is there already is dropped. */
function withPage<Item extends Entry>(held: Pages<Item>, page: number, answer: Page<Item>): Pages<Item> {
  const results = answer.results ?? [];
  const { totalCount: total = 0, size = results.length } = answer.pagination ?? {};
  const before = page === FIRST ? [] : held.items;
  const known = new Set(before.map(({ id }) => id));
  const fresh = results.filter(({ id }) => !known.has(id) && known.add(id));
  // The total doesn't tell the end: it also counts what others have added above.
  const next = total > size && results.length === size ? page + 1 : undefined;
  return { ...held, items: [...before, ...fresh], next, total, state: 'ready' };
}

/**
 * A long list, page by page: `const list = usePagedList(key, 10, (page, last) => load({ …, ...page, after: last }))`.
 * Others may add and delete meanwhile, so a page begins behind the last item held. It loads whenever screen or app come
 * to the front and whenever `key` changes, which names all that the answer depends on: baby, range, filter. Without a key
 * there is nothing to ask. A list that is loaded anew keeps its length: who has corrected an old record finds it where it
 * was. Late answers to an earlier question are dropped; a page that fails keeps what is there, and `more` asks for it
 * again.
 */
export function usePagedList<Item extends Entry>(
  key: string,
  pageSize: number,
  load: (page: { page: number; size: number }, last?: Item) => Promise<Outcome<Page<Item>>>,
) {
  const [stored, setStored] = useState(() => nothing<Item>(key));
  const pages = stored.of === key ? stored : nothing<Item>(key);
  const latest = useRef(pages);
  const newest = useRef(0);

  async function ask(page: number) {
    if (!key) return;
    newest.current += 1;
    const call = newest.current;
    const held = latest.current;
    latest.current = { ...held, state: 'loading' }; // at once: lists ask several times before they are drawn anew
    setStored(latest.current);
    const outcome = await (page === FIRST
      ? load({ page, size: Math.max(pageSize, held.items.length) })
      : load({ page, size: pageSize }, held.items.at(-1)));
    if (call !== newest.current) return;
    setStored(outcome.ok ? withPage(held, page, outcome.data) : { ...held, next: page, state: 'failed' });
  }

  const askLatest = useRef(ask);
  useLayoutEffect(() => {
    latest.current = pages;
    askLatest.current = ask;
  });
  /** Always the same function: rows that take it are not drawn anew with every page. */
  const reload = useCallback(() => {
    askLatest.current(FIRST);
  }, []);
  useFocusEffect(
    useCallback(() => {
      if (!key) return; // read here, or the compiler would not ask anew for another key
      reload();
      // The phone lay on the table while somebody else wrote a record.
      const unwatch = watchAppState((isActive) => isActive && reload());
      return () => {
        unwatch();
        newest.current += 1;
      };
    }, [key]),
  );

  const more = () => {
    const { next, state } = latest.current;
    if (next && state !== 'loading') ask(next);
  };
  const onEndReached = () => {
    if (latest.current.state === 'ready') more();
  };

  return {
    items: pages.items,
    total: pages.total,
    loading: !!key && pages.state === 'loading',
    failed: pages.state === 'failed',
    hasMore: !!pages.next,
    reload,
    /** Asks again for a page that failed. */
    more,
    /** For the list that shows the items: `<FlatList data={list.items} {...list.paging} … />`. */
    paging: {
      onEndReached,
      onEndReachedThreshold: 1,
      // Lists tell only once that their end is near, even when nothing could be loaded at that moment.
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
        if (contentOffset.y + 2 * layoutMeasurement.height > contentSize.height) onEndReached();
      },
    },
  };
}
