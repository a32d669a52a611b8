import type { Texts } from '@/foundation/texts';

/** Shown before the sign-in, when the texts of the features are still on their way. */
export const introTexts: Texts = {
  'onBoarding.getStarted': ['Get started', 'शुरू करें'],
  'common.skip': ['Skip', 'छोड़ें'],
  'onBoarding.tutorialScreens.screen1Title': ['Watch your baby grow', 'अपने बच्चे को बढ़ते देखें'],
  'onBoarding.tutorialScreens.screen1SubTitle': [
    'Weight, length and every small step, on charts that are easy to read.',
    'वज़न, लंबाई और हर छोटा कदम, आसानी से समझ आने वाले चार्ट पर।',
  ],
  'onBoarding.tutorialScreens.screen2Title': ['Health, well in hand', 'सेहत की पूरी जानकारी'],
  'onBoarding.tutorialScreens.screen2SubTitle': [
    'Temperature, medicines and vaccinations are there when the doctor asks.',
    'तापमान, दवाएँ और टीके: डॉक्टर पूछें, तो सब सामने।',
  ],
  'onBoarding.tutorialScreens.screen3Title': ['Calmer nights', 'सुकून भरी रातें'],
  'onBoarding.tutorialScreens.screen3SubTitle': [
    'One tap when sleep begins, one when it ends. You will soon see the rhythm.',
    'नींद शुरू हो तो एक टैप, खुले तो एक और। जल्द ही नींद का पैटर्न दिखने लगेगा।',
  ],
  'onBoarding.tutorialScreens.screen4Title': ['Keep the little moments', 'छोटे-छोटे पल सँजोएँ'],
  'onBoarding.tutorialScreens.screen4SubTitle': [
    'The first smile, the first tooth, the first birthday: all in one album.',
    'पहली मुस्कान, पहला दाँत, पहला जन्मदिन: सब एक ही एल्बम में।',
  ],
  'onBoarding.tutorialScreens.screen5Title': ['Every feed, remembered', 'दूध कब पिया, सब याद'],
  'onBoarding.tutorialScreens.screen5SubTitle': [
    'Breast, bottle or first spoon. No more wondering which side was last.',
    'स्तनपान, बोतल या पहला चम्मच। पिछली बार कौन-सी तरफ़ थी, अब सोचना नहीं पड़ेगा।',
  ],
  'onBoarding.tutorialScreens.screen6Title': ['Care together', 'मिलकर देखभाल करें'],
  'onBoarding.tutorialScreens.screen6SubTitle': [
    'Parents, grandparents and sitters all see the same day.',
    'मम्मी-पापा, दादी-नानी, आया: सबको एक ही जानकारी दिखती है।',
  ],
  'onBoarding.tutorialScreens.screen7Title': ['What comes next, at a glance', 'आगे क्या है, एक नज़र में'],
  'onBoarding.tutorialScreens.screen7SubTitle': [
    'The next dose, the next appointment: everyone who cares for your baby finds them here.',
    'अगली खुराक, अगला अपॉइंटमेंट: देखभाल करने वाले सभी को यहीं मिलेंगे।',
  ],
  'onBoarding.tutorialScreens.screen8Title': ['Track what matters to you', 'वही दर्ज करें जो आपके लिए ज़रूरी है'],
  'onBoarding.tutorialScreens.screen8SubTitle': [
    'Baths, walks, stories: choose your own, and leave out the rest.',
    'नहाना, घूमना, कहानियाँ: अपनी पसंद चुनें, बाकी छोड़ दें।',
  ],
};
