/** The address of the page, without its origin. */
export const pageAddress = () => window.location.pathname + window.location.search;
/** Lives as long as the tab, across reloads. */
export const tabStorage: Pick<Storage, 'getItem' | 'setItem' | 'clear'> = window.sessionStorage;
