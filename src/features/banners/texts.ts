import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'more.checkOutTheseFeatureAsWell': ['A few things that other parents like', 'कुछ चीज़ें जो दूसरे माता-पिता को पसंद हैं'],
  'more.exploreMore': ['There is more', 'और भी बहुत कुछ'],
};
