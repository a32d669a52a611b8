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
  'auth.mobileNumber': ['Mobile number', 'मोबाइल नंबर'],
  'onBoarding.aboutBabyInBrief': [
    'A few quick questions, so that charts and advice fit. You can change every answer later.',
    'कुछ छोटे सवाल, ताकि चार्ट और सलाह सही हों। हर जवाब बाद में बदला जा सकता है।',
  ],
  'onBoarding.aboutYou': ['About you', 'आपके बारे में'],
  'onBoarding.addAsAGuardian': ['Add as a guardian', 'अभिभावक बनाएँ'],
  'onBoarding.addAsAGuardianDetails': [
    "Guardians can also change the baby's profile and health details.",
    'अभिभावक बच्चे की प्रोफ़ाइल और सेहत की जानकारी भी बदल सकते हैं।',
  ],
  'onBoarding.addCaregiver': ['Add a caregiver', 'केयरगिवर जोड़ें'],
  'onBoarding.addedAsCaregiver': ['{caregiverName} can join in now', 'अब {caregiverName} भी साथ हैं'],
  'onBoarding.almostDoneTellMeSomethingAboutYourSelf': [
    'Almost done. Tell us a little about yourself',
    'बस हो ही गया। अपने बारे में थोड़ा बताएँ',
  ],
  'onBoarding.caregiverAdded': ['Caregiver with given email is already added.', 'इस ईमेल वाला व्यक्ति पहले से जुड़ा है।'],
  'onBoarding.editCaregiver': ['Edit caregiver', 'केयरगिवर की जानकारी बदलें'],
  'onBoarding.fullName': ['Full name', 'पूरा नाम'],
  'onBoarding.giveAccess': ['Give access to {babyName}', '{babyName} का एक्सेस दें'],
  'onBoarding.howAreYouRelatedToBaby': ['Who are you to {babyName}?', '{babyName} से आपका क्या रिश्ता है?'],
  'onBoarding.howWasTheBabyBorn': ['How was your baby born?', 'बच्चे का जन्म कैसे हुआ?'],
  'onBoarding.iHaveAReferralCode': ['I have a referral code', 'मेरे पास रेफ़रल कोड है'],
  'onBoarding.invalidCode': [
    'We do not know this code. Clear it to go on.',
    'यह कोड सही नहीं है। आगे बढ़ने के लिए इसे हटा दें।',
  ],
  'onBoarding.inviteCareGiverToInstallApp': [
    'Send {caregiverName} an invitation to install the app and care for {babyName} with you.',
    '{caregiverName} को ऐप इंस्टॉल करने और {babyName} की देखभाल में साथ देने का न्योता भेजें।',
  ],
  'onBoarding.letsStartWithYourBabysGender': ['A girl or a boy?', 'लड़की या लड़का?'],
  'onBoarding.loginWithAnotherEmail': ['Sign in with another e-mail address', 'किसी और ईमेल से साइन इन करें'],
  'onBoarding.pleaseJoinTheWrenfoldApp': [
    "Hi {caregiverName}, I log {babyName}'s day in Wrenfold and would love you to join in. Install the app and sign in with {caregiverEmail}: {appShareLink}\n{userName}",
    'नमस्ते {caregiverName}, {babyName} की दिनचर्या हम Wrenfold में दर्ज करते हैं। आप भी साथ दें! ऐप इंस्टॉल करें और {caregiverEmail} से साइन इन करें: {appShareLink}\n{userName}',
  ],
  'onBoarding.referalCode': ['Referral code', 'रेफ़रल कोड'],
  'onBoarding.relationToBaby': ['Relation to the baby', 'बच्चे से रिश्ता'],
  'onBoarding.selfEmail': ['Self email is not allowed.', 'अपना ही ईमेल नहीं दे सकते।'],
  'onBoarding.shareInvite': ['Share invitation', 'न्योता भेजें'],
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
  'onBoarding.womanOrMan': ['Gender', 'महिला या पुरुष'],
  'symptoms.Temperature': ['Temperature', 'तापमान'],
  'user.chooseTimeFormat': ['How do you read the clock?', 'घड़ी का समय कैसे दिखे?'],
  'user.countryMustBeSelected': ['Please choose a country from the list.', 'सूची से एक देश चुनें।'],
  'user.measurement': ['Measurements', 'माप'],
  'user.notNow': ['Not now', 'अभी नहीं'],
  'user.selectDefaultUnitsToLog': ['Your units', 'यूनिट चुनें'],
  'user.selectTheActivitiesYouWouldLikeToTrack': [
    'Tap to switch on or off. You can change this at any time.',
    'चालू या बंद करने के लिए टैप करें। इसे कभी भी बदल लें।',
  ],
  'user.selectTheCountryForTheRecommended': [
    'Each country recommends its own vaccinations and dates.',
    'हर देश अपने टीके और तारीखें सुझाता है।',
  ],
  'user.selectTheUnitsToUseAsDefault': [
    'Amounts and times will be shown the way you are used to.',
    'मात्रा और समय आपकी पसंद के हिसाब से दिखेंगे।',
  ],
  'user.selectUnitForRecord': ['For fever and body temperature', 'बुखार और शरीर के तापमान के लिए'],
  'user.selectUnitForTracking': ['For length, weight and feeds', 'लंबाई, वज़न और दूध के लिए'],
  'user.timeFormat': ['Time', 'समय'],
  'user.vaccinationCountry': ['Where do you live?', 'आपका देश कौन-सा है?'],
  'user.whatActivitiesDoYouWantToTrack': [
    'What would you like to track for {babyName}?',
    '{babyName} के लिए क्या-क्या दर्ज करना है?',
  ],
};
