import type { Texts } from '../texts';

export const texts: Texts = {
  'common.okay': ['Okay', 'ठीक है'],
  'alert.sessionExpired': ['Session Expired', 'सत्र समाप्त हो गया'],
};
