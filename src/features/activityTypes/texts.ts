import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'activity.addANewActivityType': ['Add your own activity', 'अपनी गतिविधि जोड़ें'],
  'activity.addNewActivity': ['Your own activity', 'आपकी अपनी गतिविधि'],
  'activity.enableOrDisableActivityWouldYouLikeToTrck': [
    'What would you like to track?',
    'आप क्या-क्या दर्ज करना चाहते हैं?',
  ],
  'activity.howToReorder': ['How to change the order', 'क्रम कैसे बदलें'],
  'activity.moveHint': ['Place {place} of {count}', '{count} में से स्थान {place}'],
  'activity.recorded': ['What will you note down?', 'आप क्या लिखना चाहेंगे?'],
  'baby.rearrangeBabyActivitiesOrders': [
    'Hold an activity and drag it to its place. The first ones are always within reach.',
    'किसी गतिविधि को दबाकर रखें और उसकी जगह पर खींचें। पहली गतिविधियाँ हमेशा पास रहती हैं।',
  ],
  'baby.reorder': ['Reorder', 'क्रम बदलें'],
  'baby.reorderActivities': ['Order of activities', 'गतिविधियों का क्रम'],
  'onBoarding.selectColor': ['Choose a colour', 'रंग चुनें'],
  'onBoarding.selectIcon': ['Choose a picture', 'चित्र चुनें'],
};
