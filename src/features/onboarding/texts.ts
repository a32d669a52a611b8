import type { Texts } from '@/foundation/texts';

/** As the server calls them. */
const countries: Texts = {
  Australia: ['Australia', 'ऑस्ट्रेलिया'],
  Canada: ['Canada', 'कनाडा'],
  France: ['France', 'फ़्रांस'],
  Germany: ['Germany', 'जर्मनी'],
  India: ['India', 'भारत'],
  Ireland: ['Ireland', 'आयरलैंड'],
  'New Zealand': ['New Zealand', 'न्यूज़ीलैंड'],
  Singapore: ['Singapore', 'सिंगापुर'],
  'United Kingdom': ['United Kingdom', 'ब्रिटेन'],
  'United States': ['United States', 'अमेरिका'],
};

export const texts: Texts = {
  ...countries,
  'activity.pleaseChoose': ['Please choose', 'चुनें'],
  'onBoarding.aboutBabyInBrief': [
    'A few quick questions, so that charts and advice fit. You can change them later, except for the date of birth.',
    'कुछ छोटे सवाल, ताकि चार्ट और सलाह सही हों। जन्म की तारीख छोड़कर सब कुछ बाद में बदला जा सकता है।',
  ],
  'onBoarding.aboutYou': ['About you', 'आपके बारे में'],
  'onBoarding.almostDoneTellMeSomethingAboutYourSelf': [
    'Almost done. Tell us a little about yourself',
    'बस हो ही गया। अपने बारे में थोड़ा बताएँ',
  ],
  'onBoarding.howAreYouRelatedToBaby': ['Who are you to {babyName}?', '{babyName} से आपका क्या रिश्ता है?'],
  'onBoarding.howWasTheBabyBorn': ['How was your baby born?', 'बच्चे का जन्म कैसे हुआ?'],
  'onBoarding.iHaveAReferralCode': ['I have a referral code', 'मेरे पास रेफ़रल कोड है'],
  'onBoarding.invalidCode': [
    'We do not know this code. Clear it to go on.',
    'यह कोड सही नहीं है। आगे बढ़ने के लिए इसे हटा दें।',
  ],
  'common.applied': ['Applied', 'लागू हो गया'],
  'onBoarding.letsStartWithYourBabysGender': ['A girl or a boy?', 'लड़की या लड़का?'],
  'onBoarding.loginWithAnotherEmail': ['Sign in with another e-mail address', 'किसी और ईमेल से साइन इन करें'],
  'onBoarding.notBornYet': ['Not born yet?', 'अभी जन्म नहीं हुआ?'],
  'onBoarding.comeBack': ['See you after the birth', 'जन्म के बाद मिलते हैं'],
  'onBoarding.comeBackText': [
    'Everything here begins with the day your baby is born. Open Wrenfold again then: your account waits. One of you adds the baby and invites the other.',
    'यहाँ सब कुछ बच्चे के जन्म के दिन से शुरू होता है। तब Wrenfold फिर खोलें, आपका अकाउंट बना रहेगा। आप दोनों में से कोई एक बच्चे को जोड़े और दूसरे को बुलाए।',
  ],
  'onBoarding.mayBeLeftOut': ['You can leave this out.', 'चाहें तो इसे छोड़ दें।'],
  'onBoarding.onOnePage': ['On one page', 'एक पेज पर'],
  'onBoarding.enough': [
    'Name, girl or boy, and date of birth are enough. Leave out the rest if you like.',
    'नाम, लड़की या लड़का और जन्म की तारीख काफ़ी है। बाकी चाहें तो छोड़ दें।',
  ],
  'onBoarding.checkBirth': [
    'Vaccinations, charts and advice go by it. Please check the year, too.',
    'टीके, चार्ट और सलाह इसी से चलते हैं। साल भी जाँच लें।',
  ],
  'onBoarding.referalCode': ['Referral code', 'रेफ़रल कोड'],
  'onBoarding.useLanguage': ['Use {language}', '{language} चुनें'],
  'common.chooseLanguage': ['Choose your language', 'अपनी भाषा चुनें'],
  'onBoarding.wasTheBabyBornBeforeFullTerm': ['Did your baby come early?', 'क्या बच्चा समय से पहले हुआ?'],
  'onBoarding.whatDoesBabyLookLike': ['What does {babyName} look like?', '{babyName} की कोई फ़ोटो है?'],
  'onBoarding.whatDoesBabysRelationLookLike': ["Show us {babyName}'s {relation}", '{babyName}: अब {relation} की फ़ोटो'],
  'onBoarding.whatIsYourBabyName': ['What is your baby called?', 'आपके बच्चे का नाम क्या है?'],
  'onBoarding.whatWasBabysBirthHeight': ['How long was {babyName} at birth?', 'जन्म के समय {babyName} की लंबाई कितनी थी?'],
  'onBoarding.whatWasBabysBirthWeight': [
    'What did {babyName} weigh at birth?',
    'जन्म के समय {babyName} का वज़न कितना था?',
  ],
  'onBoarding.whenWaSBabyBorn': ['When was {babyName} born?', '{babyName} का जन्म कब हुआ?'],
  'symptoms.Temperature': ['Temperature', 'तापमान'],
  'user.chooseTimeFormat': ['How do you read the clock?', 'घड़ी का समय कैसे दिखे?'],
  'user.measurement': ['Measurements', 'माप'],
  'user.selectDefaultUnitsToLog': ['Your units', 'यूनिट चुनें'],
  'user.selectTheActivitiesYouWouldLikeToTrack': [
    'Tap to switch on or off. You can change this at any time. The pale ones always stay on.',
    'चालू या बंद करने के लिए टैप करें। इसे कभी भी बदल लें। हल्के रंग वाले हमेशा चालू रहते हैं।',
  ],
  'user.selectTheCountryForTheRecommended': [
    '{babyName} gets the vaccinations that this country recommends.',
    '{babyName} को यहाँ की सूची के हिसाब से टीके लगेंगे।',
  ],
  'user.selectTheUnitsToUseAsDefault': [
    'Amounts and times will be shown the way you are used to.',
    'मात्रा और समय आपकी पसंद के हिसाब से दिखेंगे।',
  ],
  'user.selectUnitForRecord': ['For fever and body temperature', 'बुखार और शरीर के तापमान के लिए'],
  'user.selectUnitForTracking': ['For length, weight and feeds', 'लंबाई, वज़न और दूध के लिए'],
  'user.timeFormat': ['Time', 'समय'],
  'user.whatActivitiesDoYouWantToTrack': [
    'What would you like to track for {babyName}?',
    '{babyName} के लिए क्या-क्या दर्ज करना है?',
  ],
};
