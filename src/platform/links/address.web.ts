/** The address of the page, without its origin. */
export const pageAddress = () => window.location.pathname + window.location.search;

/** A reload finds the pages of before. */
const isFirstVisit = !window.history.state;

/** Lives as long as the tab, across reloads. */
export const tabStorage: Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'> = window.sessionStorage;
// Who types an address, or has kept it, asks for the page as it is now, not for what it once showed in this tab.
if (isFirstVisit) tabStorage.removeItem(pageAddress());

export function forgetPagesAbout(id: string) {
  for (const [address, params] of Object.entries<string>(window.sessionStorage)) {
    if (`${address} ${params}`.includes(id)) window.sessionStorage.removeItem(address);
  }
}
