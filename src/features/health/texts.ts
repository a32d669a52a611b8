import type { Texts } from '@/foundation/texts';

/** What the lists about a baby's health and family have in common. */
export const texts: Texts = {
  'activity.food': ['Food', 'खाना'],
  'activity.searchFood': ['Search for a food', 'खाने की चीज़ खोजें'],
  'baby.allergiesMain.AddTypeAllergy': ['What is {babyName} allergic to?', '{babyName} को किस चीज़ से एलर्जी है?'],
  'baby.allergiesMain.addAllergiesPlus': ['Add an allergy', 'एलर्जी जोड़ें'],
  'baby.allergiesMain.addCustomAllergy': ['Add “{customAllergy}”', '“{customAllergy}” जोड़ें'],
  'baby.allergiesMain.allergicDetails': ['the details', 'ब्योरा'],
  'baby.allergiesMain.allergicDetailsCamelCase': ['Details', 'ब्योरा'],
  'baby.allergiesMain.allergicReaction': ['the reaction', 'रिएक्शन'],
  'baby.allergiesMain.allergicReactionCamelCase': ['Reaction', 'रिएक्शन'],
  'baby.allergiesMain.allergicTo': ['Allergic to', 'इससे एलर्जी'],
  'baby.allergiesMain.allergicToPlaceholder': ['Wool, pollen, bee stings', 'ऊन, पराग, मधुमक्खी का डंक'],
  'baby.allergiesMain.allergyAllreadyExist': ['{allergy} is listed already', '{allergy} पहले से सूची में है'],
  'baby.allergiesMain.editAllergy': ['Allergy of {babyName}', '{babyName} की एलर्जी'],
  'baby.allergiesMain.pleaseEnterAllergieName': ['Please describe {allergyName}.', 'लिखें: {allergyName}'],
  'baby.medicalHistory.condition': ['Condition', 'बीमारी'],
  'health.deleteIt': ['Delete {name}?', '{name} को हटाएँ?'],
  'health.deletedFor': ['Deleted for {babyName}', '{babyName} की सूची से हटाया गया'],
  'health.edit': ['Edit {name}', '{name} बदलें'],
  'health.saveAllergy': ['Save allergy', 'एलर्जी सेव करें'],
  'health.savedFor': ['Saved for {babyName}', '{babyName} के लिए सेव हो गया'],
  'health.typeFood': ['Type the name of a food.', 'खाने की चीज़ का नाम लिखें।'],
  'medicine.searchMedicine': ['Search for a medicine', 'दवा खोजें'],
  'medicine.searchMedicinePlaceholder': ['Search for a medicine', 'दवा खोजें'],
};
