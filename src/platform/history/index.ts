import type { Pages } from './types';

/** Only a browser keeps a history. */
export const followPages = (_pages?: Pages) => {};
export const pagesChanged = () => {};
export const holdBack = (_goBack: () => void, _isInFront?: () => boolean) => () => {};
