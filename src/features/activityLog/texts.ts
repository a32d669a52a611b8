import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'log.kept': ['Entered at {time}, not saved yet', '{time} पर भरा गया, अभी सेव नहीं हुआ'],
  'log.notSaved': ['Not saved yet', 'अभी सेव नहीं हुआ'],
  'log.nothingLost': [
    'We could not reach the server. Everything you entered is still here: please try again in a moment.',
    'सर्वर तक नहीं पहुँच सके। आपने जो भरा है वह यहीं है: थोड़ी देर में फिर कोशिश करें।',
  ],
  'log.photoWaits': [
    'A photo is not uploaded yet. Try again there, or remove it.',
    'एक फ़ोटो अभी अपलोड नहीं हुई है। वहाँ फिर कोशिश करें, या उसे हटा दें।',
  ],
  'log.startOver': ['Start over', 'नए सिरे से भरें'],
};
