import { useState } from 'react';

/** Pulling a page down asks for it anew: spread it on the page. The sign turns until the answer is there. */
export function useRefresh(reload: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  async function onRefresh() {
    if (isRefreshing) return;
    setRefreshing(true);
    await reload().catch(() => {}); // what was there stays
    setRefreshing(false);
  }
  return { isRefreshing, onRefresh };
}
