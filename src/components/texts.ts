import type { Texts } from '@/foundation/texts';

/** In alphabetical order. */
export const texts: Texts = {
  'common.add': ['Add', 'जोड़ें'],
  'common.back': ['Back', 'वापस'],
  'common.cancel': ['Cancel', 'रद्द करें'],
  'common.close': ['Close', 'बंद करें'],
  'common.continue': ['Continue', 'आगे बढ़ें'],
  'common.frequentlyAskedQuestions': ['Frequently asked questions', 'अक्सर पूछे जाने वाले सवाल'],
  'common.gotoHomepage': ['Go to the home page', 'होम पेज पर जाएँ'],
  'common.loadingDots': ['Loading…', 'लोड हो रहा है…'],
  'common.moreOptions': ['More options', 'और विकल्प'],
  'common.no': ['No', 'नहीं'],
  'common.notNow': ['Not now', 'अभी नहीं'],
  'common.search': ['Search', 'खोजें'],
  'common.yes': ['Yes', 'हाँ'],
  'error.errorOccuredLoadingFile': [
    'This page could not be shown. Your records are safe.',
    'यह पेज दिखाया नहीं जा सका। आपके रिकॉर्ड सुरक्षित हैं।',
  ],
  'error.weAreSorry': ['We are sorry', 'हमें खेद है'],
  'permission.allowCameraAccess': ['Allow the camera', 'कैमरे की अनुमति दें'],
  'permission.allowCameraAccessDesc': [
    'To take photos of your baby and of documents, the app needs your camera.',
    'बच्चे और दस्तावेज़ों की फ़ोटो लेने के लिए ऐप को आपका कैमरा चाहिए।',
  ],
  'permission.allowFileAccess': ['Allow photos and files', 'फ़ोटो और फ़ाइलों की अनुमति दें'],
  'permission.allowFileAccessDesc': [
    'To add photos and documents, the app needs to read the files that you choose.',
    'फ़ोटो और दस्तावेज़ जोड़ने के लिए ऐप को आपकी चुनी फ़ाइलें पढ़नी होती हैं।',
  ],
  'permission.allowLocationAccess': ['Allow your location', 'स्थान की अनुमति दें'],
  'permission.allowLocationAccessDesc': [
    'With your location, the app shows doctors and clinics near you.',
    'आपके स्थान से ऐप आपके पास के डॉक्टर और क्लिनिक दिखाता है।',
  ],
  'permission.allowPushNotification': ['Allow notifications', 'सूचनाओं की अनुमति दें'],
  'permission.allowPushNotificationDesc': [
    'Notifications remind you of medicines, vaccinations and appointments.',
    'सूचनाएँ आपको दवाओं, टीकों और अपॉइंटमेंट की याद दिलाती हैं।',
  ],
  'validation.areYouSure': ['Are you sure?', 'क्या आप पक्का चाहते हैं?'],
  'validation.areYouSureYouWantToDelete': [
    'What you delete can’t be brought back.',
    'हटाई गई चीज़ वापस नहीं लाई जा सकती।',
  ],
  'validation.doYouWantToRecordGrowth': [
    'Would you like to record {babyFirstName}’s growth now?',
    'क्या आप अभी {babyFirstName} की बढ़त दर्ज करना चाहेंगे?',
  ],
};
