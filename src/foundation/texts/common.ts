import type { Texts } from '../texts';

export const texts: Texts = {
  'common.okay': ['Okay', 'ठीक है'],
};
