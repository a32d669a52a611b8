import type { Texts } from '../texts';

/** What the app asks, reports and refuses. */
export const messages: Texts = {
  // Alerts
  'alert.amountConsumeMissing': ['How much was eaten?', 'कितना खाया?'],
  'alert.amountShould33LessPlzProvideAppropriateAmt': [
    'An amount can be 33.81 oz at most. Please check it.',
    'मात्रा ज़्यादा से ज़्यादा 33.81 औंस हो सकती है। जाँच लें।',
  ],
  'alert.amountShould975LessPlzProvideAppropriateAmt': [
    'An amount can be 999.9 ml at most. Please check it.',
    'मात्रा ज़्यादा से ज़्यादा 999.9 मिली हो सकती है। जाँच लें।',
  ],
  'alert.amountShould99LessPlzProvideAppropriateAmt': [
    'An amount can be 999.9 g at most. Please check it.',
    'मात्रा ज़्यादा से ज़्यादा 999.9 ग्राम हो सकती है। जाँच लें।',
  ],
  'alert.areYouSureRemoveTempReminder': [
    'Switch off the reminder to take the temperature?',
    'तापमान लेने की याद दिलाना बंद करें?',
  ],
  'alert.cannotUploadVideoMoreThan30Sec': [
    'Videos can be 30 seconds long at most.',
    'वीडियो ज़्यादा से ज़्यादा 30 सेकंड का हो सकता है।',
  ],
  'alert.cannotUploadVideoMoreThan30SecAndLessThan5Sec': [
    'Please choose a video of 5 to 30 seconds.',
    '5 से 30 सेकंड का वीडियो चुनें।',
  ],
  'alert.fileTooLarge': [
    'This file is too large. Photos and documents can have 25 MB, videos 100 MB.',
    'यह फ़ाइल बहुत बड़ी है। फ़ोटो और डॉक्यूमेंट 25 MB तक, वीडियो 100 MB तक भेज सकते हैं।',
  ],
  'alert.fileTypeAlert': ['Please choose a {fileType}.', '{fileType} चुनें।'],
  'alert.havingSameCountryPlzSelectOther': [
    "{babyFirstName} already follows this country's schedule. Please choose another one.",
    '{babyFirstName} के लिए इसी देश की सूची चल रही है। कोई दूसरा देश चुनें।',
  ],
  'alert.plzEnterConsumedAmountMsg': ['Please enter an amount for each food.', 'हर चीज़ की मात्रा भरें।'],
  'alert.plzSelectGreaterthan': ['Please choose {minValue} or more.', '{minValue} या उससे ज़्यादा चुनें।'],
  'alert.plzSelectLOrRValue': [
    'Please enter how long the baby nursed on the left or the right.',
    'बाईं या दाईं तरफ़ स्तनपान का समय भरें।',
  ],
  'alert.plzSelectLastBreast': ['Which side came last?', 'आखिर में किस तरफ़ से पिलाया?'],
  'alert.plzSelectLeftOrRightValue': [
    'You chose {sideValue} as the last side, but it has no time yet.',
    'आखिरी तरफ़: {sideValue}। उसका समय अभी नहीं भरा है।',
  ],
  'alert.plzSelectProperAmount': ['Please enter an amount above 0.', '0 से ज़्यादा मात्रा भरें।'],
  'alert.plzSelectProperDuration': ['Please enter a duration above 0.', '0 से ज़्यादा समय भरें।'],
  'alert.pumpingAndNurusingCantbeSimultaneously': [
    'A pumping timer is running. Stop it before you start nursing.',
    'दूध निकालने का टाइमर चल रहा है। स्तनपान शुरू करने से पहले उसे रोकें।',
  ],
  'alert.selectFoodItem': ['What was eaten?', 'क्या खाया?'],
  'alert.selectFoodItemAndAmountMsg': [
    'Please choose at least one food and its amount.',
    'कम से कम एक चीज़ और उसकी मात्रा चुनें।',
  ],
  'alert.sessionExpired': ['Session Expired', 'सेशन खत्म हो गया'],
  'alert.signInAgain': ['Please sign in again.', 'कृपया फिर से साइन इन करें।'],
  'alert.timeShouldNotBeInFuture': ['This time is still to come', 'यह समय अभी आया नहीं है'],
  'alert.totalDurationLessThanHours': [
    'One activity can last {maxHourForActivity} hours at most. Please check the times.',
    'एक एक्टिविटी ज़्यादा से ज़्यादा {maxHourForActivity} घंटे की हो सकती है। समय जाँच लें।',
  ],

  // Failures
  'error.activityErrorMsg': ['{activityName}: {restMsg}', '{activityName}: {restMsg}'],
  'error.addsleepErrormsg': [
    'A sleep timer is already running. Stop it first.',
    'नींद का टाइमर पहले से चल रहा है। पहले उसे रोकें।',
  ],
  'error.caregiverCantChangeCountry': [
    'Only parents and guardians can choose the country for vaccinations.',
    'टीकों का देश सिर्फ़ माता-पिता और अभिभावक चुन सकते हैं।',
  ],
  'error.enableConfiguration': [
    '{activityName} is switched off for this baby. Switch it on to log it.',
    'इस बच्चे के लिए {activityName} बंद है। दर्ज करने के लिए इसे चालू करें।',
  ],
  'error.error': ['That did not work', 'यह नहीं हो सका'],
  'error.errorOccuredLoadingFile': [
    'This page could not be shown. Your records are safe.',
    'यह पेज नहीं दिख सका। आपके रिकॉर्ड सुरक्षित हैं।',
  ],
  'error.nursingtimerErrormsg': [
    'A nursing timer is already running. Stop it first.',
    'स्तनपान का टाइमर पहले से चल रहा है। पहले उसे रोकें।',
  ],
  'error.pumpingtimerErrormsg': [
    'A pumping timer is already running. Stop it first.',
    'दूध निकालने का टाइमर पहले से चल रहा है। पहले उसे रोकें।',
  ],
  'error.sorryNoDataFound': ['There is nothing here yet.', 'यहाँ अभी कुछ नहीं है।'],
  'error.sorryNoMatchFound': ['Nothing found. Try another word.', 'कुछ नहीं मिला। कोई दूसरा शब्द आज़माएँ।'],
  'error.weAreSorry': ['We are sorry', 'माफ़ करें'],

  // Permissions
  'permission.allowCameraAccess': ['May the app use the camera?', 'क्या ऐप कैमरा इस्तेमाल करे?'],
  'permission.allowCameraAccessDesc': [
    'So that you can take photos and videos for your records.',
    'ताकि आपके रिकॉर्ड में फ़ोटो और वीडियो जुड़ सकें।',
  ],
  'permission.allowFileAccess': ['May the app see your photos?', 'क्या ऐप आपकी फ़ोटो देखे?'],
  'permission.allowFileAccessDesc': [
    'So that you can add photos and documents that are on this phone.',
    'ताकि इस फ़ोन की फ़ोटो और डॉक्यूमेंट जुड़ सकें।',
  ],
  'permission.allowPushNotification': ['May the app remind you?', 'क्या ऐप आपको याद दिलाए?'],
  'permission.allowPushNotificationDesc': [
    'So that no medicine, vaccination or appointment is forgotten.',
    'ताकि कोई दवा, टीका या अपॉइंटमेंट न छूटे।',
  ],

  // Questions and limits
  'constantMessages.DATALOST_MSG': [
    'What you entered is not saved yet. Leave anyway?',
    'आपने जो भरा है वह अभी सेव नहीं हुआ है। फिर भी छोड़ें?',
  ],
  'constantMessages.DATALOST_SAVE_MSG': [
    'The new order is not saved yet. Leave anyway?',
    'नया क्रम अभी सेव नहीं हुआ है। फिर भी छोड़ें?',
  ],
  'constantMessages.DATALOST_TAB_MSG': [
    'What you entered here is not saved yet. Switch anyway?',
    'आपने यहाँ जो भरा है वह अभी सेव नहीं हुआ है। फिर भी बदलें?',
  ],
  'constantMessages.OVERLAPPING_ACTIVITY_MSG': ['there is already an entry at this time', 'इस समय पहले से एक एंट्री है'],
  'constantMessages.OVERLAPPING_ALLERGY_MSG': ['This allergy is already listed.', 'यह एलर्जी पहले से सूची में है।'],
  'constantMessages.OVERLAPPING_EMERGENCY_TYPE_MSG': [
    'There is already a contact of this kind.',
    'इस तरह का कॉन्टैक्ट पहले से है।',
  ],
  'constantMessages.OVERLAPPING_MEDICINE_MSG': [
    'A medicine with this name already exists. Please choose another name.',
    'इस नाम की दवा पहले से है। दूसरा नाम चुनें।',
  ],
  'constantMessages.VACCINE_ALREADY_EXISTS_ACTIVITY_MSG': [
    'A vaccine with this name already exists.',
    'इस नाम का टीका पहले से है।',
  ],
  'constantMessages.areYouSure': ['Are you sure?', 'क्या सच में ऐसा करना है?'],
  'constantMessages.deleteAllRoutineMessageDescription': [
    '{date} is the last day of "{title}". The days before stay as they are.',
    '"{title}" का आखिरी दिन {date} होगा। पहले के दिन वैसे ही रहेंगे।',
  ],
  'constantMessages.deleteBabyMessageDescription': [
    'This deletes the baby with all records, photos and documents. It cannot be undone.',
    'इससे बच्चे के सभी रिकॉर्ड, फ़ोटो और डॉक्यूमेंट हट जाएँगे। इसे वापस नहीं लाया जा सकता।',
  ],
  'constantMessages.deleteBabyMessageTitle': ['Delete {babyName}?', '{babyName} की प्रोफ़ाइल हटाएँ?'],
  'constantMessages.deleteMealMessage': ['Delete this meal?', 'यह खाना हटाएँ?'],
  'constantMessages.deleteMedicineInstance': ['This deletes only this dose.', 'इससे सिर्फ़ यह खुराक हटेगी।'],
  'constantMessages.deleteMessageDescription': ['This cannot be undone.', 'इसे वापस नहीं लाया जा सकता।'],
  'constantMessages.deleteMessageTitle': ['Delete this?', 'इसे हटाएँ?'],
  'constantMessages.deleteRoutine': [
    'Something was logged for it already, so it stays in the days before. You can end it instead.',
    'इसके लिए कुछ दर्ज हो चुका है, इसलिए यह पहले के दिनों में रहेगा। चाहें तो इसे बंद करें।',
  ],
  'constantMessages.deleteThisRoutineMessageDescription': [
    '"{title}" goes from all days of the routine, also from those that are over.',
    '"{title}" दिनचर्या के सभी दिनों से हट जाएगा, बीते दिनों से भी।',
  ],
  'constantMessages.foundInterestingRecipeMessage': ['A recipe you may like', 'एक रेसिपी जो आपको पसंद आ सकती है'],
  'constantMessages.heightCmMsg': [
    'The height can be {heightInCm} cm at most.',
    'लंबाई ज़्यादा से ज़्यादा {heightInCm} सेमी हो सकती है।',
  ],
  'constantMessages.heightInchMsg': [
    'The height can be {heightInInches} inches at most.',
    'लंबाई ज़्यादा से ज़्यादा {heightInInches} इंच हो सकती है।',
  ],
  'constantMessages.markPrivateMessageDescription': [
    'Make this document private? Then only you can see it.',
    'इस डॉक्यूमेंट को निजी बनाएँ? फिर यह सिर्फ़ आपको दिखेगा।',
  ],
  'constantMessages.markUnPrivateMessageDescription': [
    "Share this document with the baby's other caregivers?",
    'यह डॉक्यूमेंट बच्चे की देखभाल करने वाले बाकी लोगों को भी दिखाएँ?',
  ],
  'constantMessages.stopAllRoutine': ['{title} ends after {date}', '{title}: {date} आखिरी दिन'],
  'constantMessages.vaccinationAlreadyExistForAppointment': [
    'There is already an appointment for this vaccination.',
    'इस टीके के लिए पहले से एक अपॉइंटमेंट है।',
  ],
  'constantMessages.weightKgMsg': [
    'The weight can be {weightInKg} kg at most.',
    'वज़न ज़्यादा से ज़्यादा {weightInKg} किलो हो सकता है।',
  ],
  'constantMessages.weightLbsMsg': [
    'The weight can be {weightInLbs} lbs at most.',
    'वज़न ज़्यादा से ज़्यादा {weightInLbs} पाउंड हो सकता है।',
  ],

  // Empty lists
  'noData.noAppointmentsToday': ['No appointments today', 'आज कोई अपॉइंटमेंट नहीं'],
  'noData.noConditionFound': ['No condition found', 'यह बीमारी सूची में नहीं है'],
  'noData.noDoctorsAdded': ['You have not added a doctor yet', 'आपने अभी कोई डॉक्टर नहीं जोड़ा है'],
  'noData.noEmergencyInformationAdded': [
    'Add whom to call in an emergency, so that everyone finds the number at once.',
    'इमरजेंसी में किसे फ़ोन करना है, यहाँ जोड़ें, ताकि नंबर सबको तुरंत मिले।',
  ],
  'noData.noEventsToday': ['No events today', 'आज कोई इवेंट नहीं'],
  'noData.noMedicineConditionsAdded': ['No medical conditions added', 'अभी कोई बीमारी दर्ज नहीं'],
  'noData.noMemoriesfound': ['No memories match your filters', 'इन फ़िल्टर से कोई याद नहीं मिली'],
  'noData.noMilestonesFound': ['No milestone found', 'कोई पड़ाव नहीं मिला'],
  'noData.noParentInfoAdded': ['No parents added yet', 'अभी माता-पिता की जानकारी नहीं जोड़ी गई'],
  'noData.noRecordFound': ['Nothing found', 'कुछ नहीं मिला'],
  'noData.noReminders': ['No reminders', 'कोई रिमाइंडर नहीं'],
  'noData.noSelectedAllergiesFound': ['{selectedType}: nothing found', '{selectedType}: कुछ नहीं मिला'],
  'noData.noSelectedTabAllergiesFound': ['{selectedTab}: no allergy listed', '{selectedTab}: कोई एलर्जी दर्ज नहीं'],
  'noData.noUpcomingAppointments': ['No appointments in the next two weeks', 'अगले दो हफ़्तों में कोई अपॉइंटमेंट नहीं'],
  'noData.noUpcomingEvents': ['No events in the next two weeks', 'अगले दो हफ़्तों में कोई इवेंट नहीं'],
  'noData.noVaccinationAvailableAgainst': [
    'The schedule has no vaccine against {vaccinationAgainst}.',
    'सूची में {vaccinationAgainst} का कोई टीका नहीं है।',
  ],
};
