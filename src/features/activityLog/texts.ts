import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'log.notSaved': ['Not saved yet', 'अभी सहेजा नहीं गया'],
  'log.nothingLost': [
    'We could not reach the server. Everything you entered is still here: please try again in a moment.',
    'सर्वर से संपर्क नहीं हो सका। आपने जो भरा है वह यहीं है: थोड़ी देर में फिर कोशिश करें।',
  ],
};
