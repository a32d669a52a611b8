import type { Texts } from '../texts';

/** What the app asks, reports and refuses. */
export const messages: Texts = {
  // Alerts
  'alert.cannotUploadVideoMoreThan30Sec': [
    'Videos can be 30 seconds long at most.',
    'वीडियो ज़्यादा से ज़्यादा 30 सेकंड का हो सकता है।',
  ],
  'alert.cannotUploadVideoMoreThan30SecAndLessThan5Sec': [
    'Please choose a video of 5 to 30 seconds.',
    '5 से 30 सेकंड का वीडियो चुनें।',
  ],
  'alert.fileTooLarge': [
    'This file is too large. Photos and documents can have 25 MB, videos 100 MB.',
    'यह फ़ाइल बहुत बड़ी है। फ़ोटो और डॉक्यूमेंट 25 MB तक, वीडियो 100 MB तक भेज सकते हैं।',
  ],
  'alert.fileTypeAlert': ['Please choose a {fileType}.', '{fileType} चुनें।'],
  'alert.plzSelectGreaterthan': ['Please choose {minValue} or more.', '{minValue} या उससे ज़्यादा चुनें।'],
  'alert.plzSelectProperDuration': ['Please enter a duration above 0.', '0 से ज़्यादा समय भरें।'],
  'alert.sessionExpired': ['Session Expired', 'सेशन खत्म हो गया'],
  'alert.signInAgain': ['Please sign in again.', 'कृपया फिर से साइन इन करें।'],

  // Failures
  correction_not_stored: [
    'This had arrived as you first wrote it, and may have been read by now. Your correction was not stored. Please send it as something new.',
    'आपने पहले जो लिखा था, वह पहुँच चुका है और शायद पढ़ा भी जा चुका है। सुधार सेव नहीं हुआ। इसे अलग से भेजें।',
  ],
  'error.caregiverCantChangeCountry': [
    'Only parents and guardians can choose the country for vaccinations.',
    'टीकों का देश सिर्फ़ माता-पिता और अभिभावक चुन सकते हैं।',
  ],
  'error.enableConfiguration': [
    '{activityName} is switched off for this baby. Switch it on to log it.',
    'इस बच्चे के लिए {activityName} बंद है। दर्ज करने के लिए इसे चालू करें।',
  ],
  'error.error': ['That did not work', 'यह नहीं हो सका'],
  'error.errorOccuredLoadingFile': [
    'This page could not be shown. Your records are safe.',
    'यह पेज नहीं दिख सका। आपके रिकॉर्ड सुरक्षित हैं।',
  ],
  'error.sorryNoDataFound': ['There is nothing here yet.', 'यहाँ अभी कुछ नहीं है।'],
  'error.weAreSorry': ['We are sorry', 'माफ़ करें'],

  // Permissions
  'permission.allowCameraAccess': ['May the app use the camera?', 'क्या ऐप कैमरा इस्तेमाल करे?'],
  'permission.allowCameraAccessDesc': [
    'So that you can take photos and videos for your records.',
    'ताकि आपके रिकॉर्ड में फ़ोटो और वीडियो जुड़ सकें।',
  ],
  'permission.allowFileAccess': ['May the app see your photos?', 'क्या ऐप आपकी फ़ोटो देखे?'],
  'permission.allowFileAccessDesc': [
    'So that you can add photos and documents that are on this phone.',
    'ताकि इस फ़ोन की फ़ोटो और डॉक्यूमेंट जुड़ सकें।',
  ],
  'permission.allowPushNotification': ['May the app remind you?', 'क्या ऐप आपको याद दिलाए?'],
  'permission.allowPushNotificationDesc': [
    'So that no medicine, vaccination or appointment is forgotten.',
    'ताकि कोई दवा, टीका या अपॉइंटमेंट न छूटे।',
  ],

  // Questions and limits
  'constantMessages.DATALOST_MSG': [
    'What you entered is not saved yet. Leave anyway?',
    'आपने जो भरा है वह अभी सेव नहीं हुआ है। फिर भी छोड़ें?',
  ],
  'constantMessages.DATALOST_TAB_MSG': [
    'What you entered here is not saved yet. Switch anyway?',
    'आपने यहाँ जो भरा है वह अभी सेव नहीं हुआ है। फिर भी बदलें?',
  ],
  'constantMessages.deleteMessageDescription': ['This cannot be undone.', 'इसे वापस नहीं लाया जा सकता।'],
  'constantMessages.deleteMessageTitle': ['Delete this?', 'इसे हटाएँ?'],

  // Empty lists
  'noData.noMilestonesFound': ['No milestone found', 'कोई पड़ाव नहीं मिला'],
};
