import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'diaper.color.brown': ['Brown', 'भूरा'],
  'diaper.color.darkBrown': ['Dark brown', 'गहरा भूरा'],
  'diaper.color.green': ['Green', 'हरा'],
  'diaper.color.mustard': ['Mustard yellow', 'सरसों जैसा पीला'],
  'diaper.color.olive': ['Olive', 'जैतूनी'],
  'diaper.color.orange': ['Orange', 'नारंगी'],
  'diaper.color.redBrown': ['Reddish brown', 'लाल भूरा'],
};
