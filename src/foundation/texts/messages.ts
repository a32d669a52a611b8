import type { Texts } from '../texts';

/** What the app asks, reports and refuses. */
export const messages: Texts = {
  // Alerts
  'alert.endsBeforeStart': [
    'It ends before it starts. Please look at both times.',
    'खत्म होने का समय शुरू होने से पहले है। दोनों समय देख लें।',
  ],
  'alert.plzSelectProperDuration': ['Please enter a duration above 0.', '0 से ज़्यादा समय भरें।'],
  'alert.sessionExpired': ['Session Expired', 'सेशन खत्म हो गया'],
  'alert.signInAgain': ['Please sign in again.', 'कृपया फिर से साइन इन करें।'],

  // Failures
  correction_not_stored: [
    'This had arrived as you first wrote it, and may have been read by now. Your correction was not stored. Send it once more, and it arrives as something new.',
    'आपने पहले जो लिखा था, वह पहुँच चुका है और शायद पढ़ा भी जा चुका है। सुधार सेव नहीं हुआ। एक बार फिर भेजें, तो यह अलग से पहुँचेगा।',
  ],
  'error.enableConfiguration': [
    '{activityName} is switched off for this baby. Switch it on to log it.',
    'इस बच्चे के लिए {activityName} बंद है। दर्ज करने के लिए इसे चालू करें।',
  ],
  'error.parentsEnable': [
    '{activityName} is switched off for this baby. The parents can switch it on.',
    'इस बच्चे के लिए {activityName} बंद है। इसे माता-पिता चालू कर सकते हैं।',
  ],
  'error.error': ['That did not work', 'यह नहीं हो सका'],
  'error.sorryNoDataFound': ['There is nothing here yet.', 'यहाँ अभी कुछ नहीं है।'],

  // Questions
  'constantMessages.DATALOST_MSG': [
    'What you entered is not saved yet. Leave anyway?',
    'आपने जो भरा है वह अभी सेव नहीं हुआ है। फिर भी छोड़ें?',
  ],
  'constantMessages.DATALOST_TAB_MSG': [
    'What you entered here is not saved yet. Switch anyway?',
    'आपने यहाँ जो भरा है वह अभी सेव नहीं हुआ है। फिर भी बदलें?',
  ],
  'constantMessages.deleteMessageDescription': ['This cannot be undone.', 'इसे वापस नहीं लाया जा सकता।'],
  'common.deleteIt': ['Delete “{name}”?', '“{name}” को हटाएँ?'],

  // What a form still needs
  'validation.phoneNumberIsNotValid': ['Please check the phone number.', 'फ़ोन नंबर जाँच लें।'],
  'validation.pleaseProvideGender': ['Please choose one.', 'एक चुनें।'],
  'validation.pleaseProvideName': ['Please enter a name.', 'नाम लिखें।'],
  'validation.pleaseProvideRelation': ['Please choose the relation to the baby.', 'बच्चे से रिश्ता चुनें।'],
  'validation.pleaseSelectMode': ['Where was the temperature taken?', 'तापमान कहाँ से लिया?'],
  'validation.provideFullName': ['Please enter the full name.', 'पूरा नाम लिखें।'],
  'validation.providePhoneNumber': ['Please enter the phone number.', 'फ़ोन नंबर भरें।'],
  // Empty lists
  'noData.noMilestonesFound': ['No milestone found', 'कोई पड़ाव नहीं मिला'],
};
