import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'forms.about': ['{what} of {babyName}', '{babyName}: {what}'],
  'forms.deleteEntered': ['Delete what I wrote', 'मेरा लिखा हटाएँ'],
  'forms.enteredAt': ['Entered at {time}, not saved yet', '{time} पर भरा था, अभी सेव नहीं हुआ'],
  'forms.enteredOn': ['{day}, not saved yet', '{day}, अभी सेव नहीं हुआ'],
  'forms.goOnLater': ['Go on later', 'बाद में पूरा करें'],
  'forms.keptForLater': [
    'This phone keeps your words and photos. You find them on the home screen, and go on from here.',
    'आपके शब्द और फ़ोटो इस फ़ोन में रहेंगे। होम स्क्रीन से इन्हें खोलें और यहीं से आगे बढ़ें।',
  ],
  'forms.notSaved': ['{what}: not saved yet', '{what}: अभी सेव नहीं हुआ'],
  'forms.open': ['Open it', 'इसे खोलें'],
  'forms.saved': ['{what}: saved', '{what}: सेव हो गया'],
  'forms.startOver': ['Start over', 'नए सिरे से भरें'],
};
