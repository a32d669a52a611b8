import type { Texts } from '@/foundation/texts';

/** What those components say that somebody meets before the sign-in. */
export const texts: Texts = {
  'common.back': ['Back', 'वापस'],
  'common.openSettings': ['Open settings', 'सेटिंग खोलें'],
  'common.couldNotLoad': [
    'This could not be loaded. Please check your connection.',
    'यह लोड नहीं हो सका। इंटरनेट कनेक्शन जाँच लें।',
  ],
  'common.couldNotShare': ['This could not be shared. Please try again.', 'शेयर नहीं हो सका। फिर कोशिश करें।'],
  'common.country': ['Country', 'देश'],
  'common.hidePassword': ['Hide password', 'पासवर्ड छिपाएँ'],
  'common.isGone': ['This is no longer here', 'यह अब यहाँ नहीं है'],
  'common.isGoneText': [
    'It was deleted, or it is not shared with you any more.',
    'इसे हटा दिया गया है, या यह अब आपके साथ शेयर नहीं है।',
  ],
  'common.loadingDots': ['Loading…', 'लोड हो रहा है…'],
  'common.moreOptions': ['More options', 'और विकल्प'],
  'common.notSaved': ['Something could not be saved', 'कुछ सेव नहीं हो सका'],
  'error.weAreSorry': ['We are sorry', 'माफ़ करें'],
  'error.errorOccuredLoadingFile': [
    'This page could not be shown. Your records are safe.',
    'यह पेज नहीं दिख सका। आपके रिकॉर्ड सुरक्षित हैं।',
  ],
  'common.nothingFound': ['Nothing found. Try fewer letters.', 'कुछ नहीं मिला। कम अक्षर लिखकर देखें।'],
  'common.upTo': ['Choose up to {count}.', 'ज़्यादा से ज़्यादा {count} चुनें।'],
  'common.showPassword': ['Show password', 'पासवर्ड दिखाएँ'],
  'loading.takesLong': [
    'This is taking longer than it should. Please check your connection.',
    'इसमें ज़्यादा समय लग रहा है। इंटरनेट कनेक्शन जाँच लें।',
  ],
};
