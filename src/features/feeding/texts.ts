import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'feeding.addFood': ['Add a food', 'खाने की चीज़ जोड़ें'],
  'feeding.leaveOut': ['Leave it out', 'न जोड़ें'],
  'feeding.likeLast': ['Set as last time', 'पिछली बार जितना ही'],
  'feeding.logAllTheSame': ['Log it all the same', 'फिर भी दर्ज करें'],
  'feeding.meals_one': ['meal', 'बार खाना'],
  'feeding.meals_other': ['meals', 'बार खाना'],
  'feeding.nursed': ['of nursing', 'स्तनपान'],
  'feeding.takeFoods_one': ['Take 1 food', '1 चीज़ लें'],
  'feeding.takeFoods_other': ['Take {count} foods', '{count} चीज़ें लें'],
  'pumping.whichBreastYouLastNurshed': ['Last side', 'आखिरी तरफ़'],
  'term.cereals': ['Cereals', 'अनाज'],
  'term.dairy': ['Dairy', 'दूध से बनी चीज़ें'],
  'term.fruits': ['Fruits', 'फल'],
  'term.meat-and-fish': ['Meat and fish', 'मांस-मछली'],
  'term.others': ['Others', 'और चीज़ें'],
  'term.vegetables': ['Vegetables', 'सब्ज़ियाँ'],
};
