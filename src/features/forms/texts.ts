import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'forms.about': ['{what} of {babyName}', '{babyName}: {what}'],
  'forms.changedMeanwhile': ['This entry has just been changed on another phone', 'यह एंट्री अभी दूसरे फ़ोन से बदली गई है'],
  'forms.changedMeanwhileText': [
    'If you save yours, those changes are replaced.',
    'आपके बदलाव सेव करने पर वे बदलाव हट जाएँगे।',
  ],
  'forms.deleteEntered': ['Delete what I wrote', 'मेरा लिखा हटाएँ'],
  'forms.enteredAt': ['Entered at {time}, not saved yet', '{time} पर भरा था, अभी सेव नहीं हुआ'],
  'forms.enteredOn': ['{day}, not saved yet', '{day}, अभी सेव नहीं हुआ'],
  'forms.goOnLater': ['Go on later', 'बाद में पूरा करें'],
  'forms.isAnother': [
    'This one stays on the home screen until it is saved. What you enter now will be another one.',
    'यह सेव होने तक होम स्क्रीन पर रहेगा। अब जो भरेंगे, वह अलग से दर्ज होगा।',
  ],
  'forms.keepTheirs': ['Keep those', 'वे बदलाव रखें'],
  'forms.keptForLater': [
    'This phone keeps your words and photos. You find them on the home screen, and go on from here.',
    'आपके शब्द और फ़ोटो इस फ़ोन में रहेंगे। होम स्क्रीन से इन्हें खोलें और यहीं से आगे बढ़ें।',
  ],
  'forms.mayBeStored': [
    'Only the copy on this phone would be deleted. If it was saved all the same, it stays saved.',
    'सिर्फ़ इस फ़ोन में रखी कॉपी हटेगी। अगर यह फिर भी सेव हो गया था, तो सेव रहेगा।',
  ],
  'forms.nothingLost': [
    'We could not reach the server. Everything you entered is still here: please try again in a moment.',
    'सर्वर तक नहीं पहुँच सके। आपने जो भरा है वह यहीं है: थोड़ी देर में फिर कोशिश करें।',
  ],
  'forms.notSaved': ['{what}: not saved yet', '{what}: अभी सेव नहीं हुआ'],
  'forms.notSavedYet': ['Not saved yet', 'अभी सेव नहीं हुआ'],
  'forms.open': ['Open it', 'इसे खोलें'],
  'forms.saved': ['{what}: saved', '{what}: सेव हो गया'],
  'forms.saveLater': ['Save it later', 'बाद में सेव करें'],
  'forms.saveMine': ['Save mine', 'मेरे बदलाव सेव करें'],
  'forms.startOver': ['Start over', 'नए सिरे से भरें'],
  'forms.stillSaving': [
    'This is still being saved. You can leave: we tell you if it fails.',
    'यह अभी सेव हो रहा है। यहाँ रुकना ज़रूरी नहीं: कुछ गड़बड़ हुई तो हम बताएँगे।',
  ],
};
