import { removeUnderscoresDashAndCapitalize } from '@/foundation/helpers';
import { localize, type Texts } from '@/foundation/texts';

/** What records hold as slugs: symptoms, reactions and teeth. */
export const termTexts: Texts = {
  'term.abnormal-breathing': ['Abnormal Breathing', 'साँस में दिक्कत'],
  'term.allergic-reaction': ['Allergic Reaction', 'एलर्जी हुई'],
  'term.blurry-eyes': ['Blurry Eyes', 'धुंधला दिखना'],
  'term.canine': ['Canine', 'नुकीला दाँत'],
  'term.central-incisor': ['Central Incisor', 'सामने का दाँत'],
  'term.changes-in-bowel-movements': ['Changes In Bowel Movements', 'पॉटी में बदलाव'],
  'term.chewing-on-objects': ['Chewing On Objects', 'चीज़ें चबाना'],
  'term.congestion': ['Congestion', 'बंद नाक'],
  'term.constipation': ['Constipation', 'कब्ज़'],
  'term.cough': ['Cough', 'खाँसी'],
  'term.diaper-rash': ['Diaper Rash', 'डायपर के चकत्ते'],
  'term.diarrhea': ['Diarrhea', 'दस्त'],
  'term.ear-pain': ['Ear Pain', 'कान में दर्द'],
  'term.fever': ['Fever', 'बुखार'],
  'term.first-molar': ['First Molar', 'पहली दाढ़'],
  'term.general-fussiness': ['General Fussiness', 'चिड़चिड़ापन'],
  'term.hated-it': ['Hated It', 'बिल्कुल पसंद नहीं आया'],
  'term.headache': ['Headache', 'सिरदर्द'],
  'term.heart-burn': ['Heart Burn', 'सीने में जलन'],
  'term.increased-drooling': ['Increased Drooling', 'ज़्यादा लार'],
  'term.irritability-or-fussiness': ['Irritability Or Fussiness', 'चिड़चिड़ापन'],
  'term.lateral-incisor': ['Lateral Incisor', 'सामने का बगल वाला दाँत'],
  'term.liked-it': ['Liked It', 'पसंद आया'],
  'term.loss-of-appetite': ['Loss Of Appetite', 'भूख न लगना'],
  'term.loved-it': ['Loved It', 'बहुत पसंद आया'],
  'term.low-energy': ['Low Energy', 'सुस्ती'],
  'term.mild-fever': ['Mild Fever', 'हल्का बुखार'],
  'term.no-appetite': ['No Appetite', 'भूख न लगना'],
  'term.other': ['Other', 'कुछ और'],
  'term.rash': ['Rash', 'चकत्ते'],
  'term.rubbing-the-ears-or-cheeks': ['Rubbing The Ears Or Cheeks', 'कान या गाल रगड़ना'],
  'term.runny-nose': ['Runny Nose', 'बहती नाक'],
  'term.second-molar': ['Second Molar', 'दूसरी दाढ़'],
  'term.sore-throat': ['Sore Throat', 'गले में खराश'],
  'term.spit-up': ['Spit Up', 'दूध उगलना'],
  'term.swollen-or-tender-gums': ['Swollen Or Tender Gums', 'सूजे या दुखते मसूड़े'],
  'term.tooth-ache': ['Tooth Ache', 'दाँत में दर्द'],
  'term.trouble-sleeping': ['Trouble Sleeping', 'नींद में दिक्कत'],
  'term.vomiting': ['Vomiting', 'उल्टी'],
  'term.watery-eyes': ['Watery Eyes', 'आँखों से पानी'],
};

/** A slug in words; one that a family made up is only made readable. */
export function termText(slug = '') {
  const key = `term.${slug.toLowerCase().replace(/[_ ]/g, '-')}`;
  const text = localize(key);
  return text === key ? removeUnderscoresDashAndCapitalize(slug) : text;
}
