import { texts as components } from '@/components/texts';
import { texts as auth } from '@/features/auth/texts';
import { introTexts as intro } from '@/features/onboarding/introTexts';
import { addTexts, texts as foundation, type Texts } from '@/foundation/texts';

const shell: Texts = {
  'dashBoard.activityDisabledAlert': [
    '{activitytype} is switched off for this baby. You can switch it on under More.',
    'इस शिशु के लिए {activitytype} बंद है। आप इसे "और" में चालू कर सकते हैं।',
  ],
  'shell.comesHere': ['{name} will be here.', 'यहाँ जल्द ही: {name}'],
  'shell.connectionLost': ['Internet Connection Lost', 'इंटरनेट कनेक्शन टूट गया'],
  'shell.connectionLostText': [
    "We're sorry, but it appears that your internet connection is currently unavailable.",
    'माफ़ कीजिए, लगता है अभी आपका इंटरनेट कनेक्शन उपलब्ध नहीं है।',
  ],
  'shell.goOnOffline': ['Go on without a connection', 'बिना कनेक्शन के जारी रखें'],
  'shell.maintenance': ['We are under maintenance', 'सेवा पर काम चल रहा है'],
  'shell.maintenanceText': [
    'We are currently under maintenance and we will be back shortly, looking better than ever.',
    'अभी सेवा पर काम चल रहा है। हम जल्द ही और बेहतर होकर लौटेंगे।',
  ],
  'shell.vaccineSymptoms': ["Record {firstName}'s Post-Vaccine Symptoms", '{firstName} के टीके के बाद के लक्षण दर्ज करें'],
  'shell.vaccineSymptomsText': [
    'Want to add post-vaccine symptoms for {firstName}?',
    'क्या आप {firstName} के टीके के बाद के लक्षण जोड़ना चाहते हैं?',
  ],
};

/** What the screens before the sign-in say, and what any screen may say. */
export const firstTables: Texts[] = [foundation, components, shell, auth, intro];

for (const texts of firstTables) addTexts(texts);
