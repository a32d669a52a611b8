import type { Page } from '@contract/types';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { Outcome } from '@/foundation/store/outcome';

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

/**
 * The list with one more page. Others write into it meanwhile, which moves records from page to page: when the answer is
 * no longer the next piece, it says which page is. Records that are already there are dropped.
 */
export function withPage<Item extends Entry>(held: Pages<Item>, page: number, answer: Page<Item>): Pages<Item> {
  const results = answer.results ?? [];
  const { totalCount: total = 0, size = results.length } = answer.pagination ?? {};
  const ready = { ...held, total, state: 'ready' as const };
  const moved = page > FIRST && size ? Math.floor((total - held.total) / size) : 0;
  if (moved) return { ...ready, next: Math.max(FIRST, page + moved) };

  const before = page === FIRST ? [] : held.items;
  const known = new Set(before.map(({ id }) => id));
  const fresh = results.filter(({ id }) => !known.has(id) && known.add(id));
  return { ...ready, items: [...before, ...fresh], next: results.length && total > page * size ? page + 1 : undefined };
}

/**
 * A long list, page by page: `const list = usePagedList(key, (page) => load({ …, page }))`. It loads whenever the screen
 * comes to the front and whenever `key` changes, which names all that the answer depends on: baby, range, filter.
 * Without a key there is nothing to ask. Late answers to an earlier question are dropped; a page that fails keeps what is
 * there, and `more` asks for it again.
 */
export function usePagedList<Item extends Entry>(key: string, load: (page: number) => Promise<Outcome<Page<Item>>>) {
  const [stored, setStored] = useState(() => nothing<Item>(key));
  const pages = stored.of === key ? stored : nothing<Item>(key);
  const latest = useRef(pages);
  latest.current = pages;
  const newest = useRef(0);

  async function ask(page: number) {
    if (!key) return;
    newest.current += 1;
    const call = newest.current;
    let shown = latest.current;
    let next: number | undefined = page;
    latest.current = { ...shown, state: 'loading' }; // at once: lists ask several times before they are drawn anew
    setStored(latest.current);
    while (next) {
      const outcome = await load(next);
      if (call !== newest.current) return;
      if (!outcome.ok) return setStored({ ...shown, next, state: 'failed' });
      const grown: Pages<Item> = withPage(shown, next, outcome.data);
      // A page that brings nothing new gives the list no reason to ask again.
      next = next > FIRST && grown.items.length === shown.items.length ? grown.next : undefined;
      shown = grown;
    }
    setStored(shown);
  }

  const askLatest = useRef(ask);
  askLatest.current = ask;
  /** Always the same function: rows that take it are not drawn anew with every page. */
  const reload = useCallback(() => {
    askLatest.current(FIRST);
  }, []);
  useFocusEffect(
    useCallback(() => {
      reload();
      return () => {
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
