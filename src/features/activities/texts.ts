import type { ActivityTypeCode } from '@contract/codes';
import { OTHER_ACTIVITIES } from '@contract/rules/otherActivities';
import type { Texts } from '@/foundation/texts';
import { termTexts } from './terms';

const names: Texts & Record<`activity.category.${ActivityTypeCode}`, Texts[string]> = {
  'activity.category.feeding': ['Feeding', 'दूध और खाना'],
  'activity.category.sleep': ['Sleep', 'नींद'],
  'activity.category.diaper': ['Diaper', 'डायपर'],
  'activity.category.diaper-change': ['Diaper change', 'डायपर बदलना'],
  'activity.category.pumping': ['Pumping', 'दूध निकालना'],
  'activity.category.medicine': ['Medicine', 'दवा'],
  'activity.category.vaccination': ['Vaccination', 'टीके'],
  'activity.category.temperature': ['Temperature', 'तापमान'],
  'activity.category.symptoms': ['Symptoms', 'लक्षण'],
  'activity.category.growth': ['Growth', 'वज़न-लंबाई'],
  'activity.category.teething': ['Teething', 'दाँत निकलना'],
  'activity.category.milestone': ['Milestone', 'पड़ाव'],
  'activity.category.other': ['Other', 'कुछ और'],
  'activity.category.appointment': ['Appointment', 'अपॉइंटमेंट'],
  'activity.category.memories': ['Memories', 'यादें'],
  'activity.category.event': ['Event', 'इवेंट'],
};

for (const [slug, { name }] of Object.entries(OTHER_ACTIVITIES)) names[`activity.category.${slug}`] = name;

const records: Texts = {
  'activity.babyIsBorn': ['Baby is born', 'बच्चे का जन्म हुआ'],
  'activity.birth': ['birth', 'जन्म के समय'],
  'activity.bottleFed': ['Bottle fed', 'बोतल से दूध पिलाया'],
  'activity.byUserName': ['by {userName}', '{userName} ने दर्ज किया'],
  'activity.growthAt': ['Growth at {age}', 'माप: {age}'],
  'activity.medicine': ['Medicine', 'दवा'],
  'activity.nursed': ['Nursed {duration}', 'स्तनपान {duration}'],
  'activity.letter.height': ['H', 'लंबाई'],
  'activity.letter.left': ['L', 'बा'],
  'activity.letter.right': ['R', 'दा'],
  'activity.letter.temperature': ['Temp', 'तापमान'],
  'activity.letter.weight': ['W', 'वज़न'],
  'activity.planned': ['Planned', 'देनी है'],
  'babySchedule.on': ['When', 'कब'],
  'babySchedule.updated': ['Changed', 'बदला गया'],
  'activity.pumped': ['Pumped', 'दूध निकाला'],
  'activity.reaction': ['{name}: {reaction}', '{name} को {reaction}'],
  'activity.solidFed': ['Solid food', 'ठोस आहार'],
  'activity.timeSlept': ['Slept', 'नींद'],
  'activity.vaccination': ['Vaccination', 'टीका'],
};

const screens: Texts = {
  'activity.activityCommon.logNow': ['Log now', 'अभी दर्ज करें'],
  'activity.activityDetails': ['Activity details', 'एक्टिविटी की जानकारी'],
  'activity.activityLogs': ['Activity logs', 'दर्ज की हुई एक्टिविटी'],
  'activity.addOtherErrormsg': [
    "{activityName} is still on {babyName}'s timer, which takes one activity at a time. Save it first.",
    'टाइमर एक बार में एक ही एक्टिविटी का समय गिनता है। {babyName}, {activityName}: पहले इसे सेव करें।',
  ],
  'activity.allDates': ['Show all dates', 'सभी तारीखें दिखाएँ'],
  'activity.byDate': ['Show one day', 'एक दिन दिखाएँ'],
  'activity.chooseCountry': ['Choose the country', 'देश चुनें'],
  'activity.couldNotLoadMore': ['The older records could not be loaded.', 'पुरानी एंट्री लोड नहीं हो सकीं।'],
  'activity.deleteEntry': ['Delete entry', 'एंट्री हटाएँ'],
  'activity.earlier': ['Show earlier records', 'पहले की एंट्री दिखाएँ'],
  'activity.editMedicationLog': ['Edit dose', 'खुराक की एंट्री बदलें'],
  'activity.editMilestoneLog': ['Edit milestone', 'पड़ाव की एंट्री बदलें'],
  'activity.editSleepLog': ['Edit sleep', 'नींद की एंट्री बदलें'],
  'activity.logMedication': ['Log dose', 'खुराक दर्ज करें'],
  'activity.logOtherActivities': ['Other activities', 'दूसरी एक्टिविटी'],
  'activity.logSleep': ['Log sleep', 'नींद दर्ज करें'],
  'activity.others': ['Others', 'कुछ और'],
  'activity.sameTime': ['At the same time', 'एक ही समय'],
  'activity.selectActivity': ['Choose an activity', 'एक्टिविटी चुनें'],
  'activity.selectActivityLog': ['What would you like to log?', 'क्या दर्ज करना है?'],
  'activity.selectPlan': ['What would you like to plan?', 'क्या तय करना है?'],
  'activity.selectRegionForVaccinationSchedule': [
    'Vaccination plans differ from country to country. Which is yours?',
    'हर देश में टीकों की सूची अलग होती है। आपका देश कौन-सा है?',
  ],
  'activity.selectTimeline': ['What to show', 'क्या दिखाएँ'],
  'dashBoard.logYourBabyActivities': [
    'Feeds, naps, diapers: what you log appears here.',
    'दूध, नींद, डायपर: जो भी दर्ज होगा, यहाँ दिखेगा।',
  ],
  'dashBoard.nothingTrackedYet': ['Nothing logged yet', 'अभी कुछ दर्ज नहीं है'],
  'dashBoard.trackNow': ['Log an activity', 'एक्टिविटी दर्ज करें'],
};

const options: Texts = {
  'enum.feedingOptionList.nursing': ['Nursing', 'स्तनपान'],
  'enum.feedingOptionList.bottle': ['Bottle', 'बोतल'],
  'enum.feedingOptionList.solids': ['Solids', 'ठोस आहार'],
  'enum.bottleTypes.breastMilk': ['Breast Milk', 'माँ का दूध'],
  'enum.bottleTypes.formula': ['Formula', 'फ़ॉर्मूला दूध'],
  'enum.bottleTypes.cowMilk': ['Cow Milk', 'गाय का दूध'],
  'enum.bottleTypes.goatMilk': ['Goat Milk', 'बकरी का दूध'],
  'enum.bottleTypes.soyMilk': ['Soy Milk', 'सोया दूध'],
  'enum.bottleTypes.other': ['Other', 'कुछ और'],
  'enum.bottleStashList.deepFreezer': ['Deep Freezer', 'डीप फ़्रीज़र'],
  'enum.bottleStashList.freezer': ['Freezer', 'फ़्रीज़र'],
  'enum.bottleStashList.fridge': ['Fridge', 'फ़्रिज'],
  'enum.fallASleepType.on_own_bed': ['On own bed', 'अपने बिस्तर पर'],
  'enum.fallASleepType.in_arms': ['In arms', 'गोद में'],
  'enum.fallASleepType.nursing': ['Nursing', 'दूध पीते हुए'],
  'enum.fallASleepType.next_to_carer': ['Next to carer', 'किसी के पास लेटकर'],
  'enum.modeListData.oral': ['Oral', 'मुँह से'],
  'enum.modeListData.underarm': ['Underarm', 'बगल से'],
  'enum.modeListData.ear': ['Ear', 'कान से'],
  'enum.modeListData.forehead': ['Forehead', 'माथे से'],
  'enum.modeListData.rectal': ['Rectal', 'गुदा से'],
  'enum.modeListData.by_app': ['By App', 'ऐप से'],
  'activity.yourChildReceivesFullProtectionAtTheRightTime': [
    'Your child is fully protected at the right time.',
    'आपके बच्चे को सही समय पर पूरी सुरक्षा मिलती है।',
  ],
  'activity.YouDontMissImportantMilestones': ["You don't miss an important date.", 'कोई ज़रूरी तारीख नहीं छूटती।'],
  'activity.peaceOfMindKnowingYouareStayingOnTopofTheirHealthNeeds': [
    'You know that everything is taken care of.',
    'मन को तसल्ली रहती है कि सब समय पर हो रहा है।',
  ],
  'activity.reached': ['Reached', 'पूरा हुआ'],
  'activity.not_yet': ['Not yet', 'अभी नहीं'],
  'activity.not_sure': ['Not sure', 'पक्का नहीं'],
};

export const texts: Texts = { ...names, ...records, ...screens, ...options, ...termTexts };
