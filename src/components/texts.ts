import type { Texts } from '@/foundation/texts';

/** In alphabetical order. */
export const texts: Texts = {
  'common.back': ['Back', 'वापस'],
  'common.moreOptions': ['More options', 'और विकल्प'],
};
