import { texts as components } from '@/components/firstTexts';
import { texts as auth } from '@/features/auth/texts';
import { introTexts as intro } from '@/features/onboarding/introTexts';
import { addTexts, texts as foundation, type Texts } from '@/foundation/texts';

const shell: Texts = {
  'dashBoard.activityDisabledAlert': [
    '{activitytype} is switched off for this baby. You can switch it on under More.',
    'इस बच्चे के लिए {activitytype} बंद है। इसे “और भी” में चालू करें।',
  ],
  'shell.connectionLost': ['Internet Connection Lost', 'इंटरनेट नहीं है'],
  'shell.connectionLostText': [
    "We're sorry, but it appears that your internet connection is currently unavailable.",
    'लगता है अभी आपका इंटरनेट नहीं चल रहा।',
  ],
  'shell.goOnOffline': ['Go on without a connection', 'बिना इंटरनेट के आगे बढ़ें'],
  'shell.maintenance': ['We are under maintenance', 'ऐप पर काम चल रहा है'],
  'shell.maintenanceText': [
    'We are currently under maintenance and we will be back shortly, looking better than ever.',
    'हम जल्द ही और बेहतर होकर लौटेंगे।',
  ],
  'shell.noBaby': ['Please add your baby first', 'पहले अपने बच्चे को जोड़ें'],
  'shell.unknown': ['This cannot be opened here', 'यह यहाँ नहीं खुल सकता'],
  'shell.unknownText': ['Perhaps a newer version of the app can.', 'शायद ऐप का नया वर्शन इसे खोल सके।'],
  'shell.unknownBaby': ['This baby is not in your list', 'यह बच्चा आपकी सूची में नहीं है'],
  'shell.unknownBabyText': [
    'If it was shared with you just now, try again in a moment.',
    'अगर उसे अभी-अभी आपके साथ शेयर किया गया है, तो थोड़ी देर में फिर कोशिश करें।',
  ],
  'shell.vaccineSymptoms': ["Record {firstName}'s Post-Vaccine Symptoms", '{firstName} के टीके के बाद के लक्षण दर्ज करें'],
  'shell.vaccineSymptomsText': [
    'Want to add post-vaccine symptoms for {firstName}?',
    '{firstName} को टीके के बाद कुछ हुआ? उसे भी दर्ज करें।',
  ],
  'common.home': ['Home', 'होम'],
  'common.more': ['More', 'और भी'],
  'common.takemethere': ['Take me there', 'वहाँ ले चलें'],
  'common.newUpdteAvailable': ['A new version is here', 'नया वर्शन आ गया है'],
  'common.weHaveLotsofNewFeatureMsg': [
    'We have added new things and mended some old ones. It only takes a moment.',
    'हमने कुछ नया जोड़ा है और कुछ पुराना सुधारा है। बस एक पल लगेगा।',
  ],
  'common.alreadyGivenReview': ['You have already left a review. Thank you!', 'आपका रिव्यू हमें मिल चुका है। धन्यवाद!'],
};

/** What the screens before the sign-in say, and what any screen may say. */
export const firstTables: Texts[] = [foundation, components, shell, auth, intro];

for (const texts of firstTables) addTexts(texts);
