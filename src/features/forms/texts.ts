import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'forms.about': ['{what} of {babyName}', '{babyName}: {what}'],
  'forms.enteredAt': ['Entered at {time}, not saved yet', '{time} पर भरा था, अभी सेव नहीं हुआ'],
  'forms.enteredOn': ['{day}, not saved yet', '{day}, अभी सेव नहीं हुआ'],
  'forms.notSaved': ['{what}: not saved yet', '{what}: अभी सेव नहीं हुआ'],
  'forms.open': ['Open it', 'इसे खोलें'],
  'forms.saved': ['{what}: saved', '{what}: सेव हो गया'],
  'forms.startOver': ['Start over', 'नए सिरे से भरें'],
};
