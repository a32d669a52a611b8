import type { Texts } from '../texts';

/** What a form still needs, and the questions that forms ask. */
export const validation: Texts = {
  'validation.areYouSure': ['Are you sure?', 'क्या सच में ऐसा करना है?'],
  'validation.authenticationError': ['We could not recognise you', 'हम आपको पहचान नहीं सके'],
  'validation.authenticationFailed': [
    'You can switch on unlocking by face or fingerprint later in your profile.',
    'चेहरे या फ़िंगरप्रिंट से खोलना बाद में प्रोफ़ाइल में भी चालू हो सकता है।',
  ],
  'validation.authenticationFailedTryAgain': ['Please try again.', 'फिर कोशिश करें।'],
  'validation.cannotScheduleMorethen2years': [
    'You can plan up to two years ahead.',
    'ज़्यादा से ज़्यादा दो साल आगे तक की तारीख चुनें।',
  ],
  'validation.emailNotRegistered': [
    'We do not know this e-mail address. Check it, or create an account.',
    'यह ईमेल पता हमारे यहाँ नहीं है। इसे जाँचें या नया अकाउंट बनाएँ।',
  ],
  'validation.endDateCannotBeLessThenTheStartDate': [
    'The end cannot be before the start.',
    'खत्म होने का समय शुरू होने से पहले का नहीं हो सकता।',
  ],
  'validation.incorrectPassword': ['This password is not right.', 'यह पासवर्ड सही नहीं है।'],
  'validation.incorrectUsernameEmail': [
    'This is not the e-mail address of your account.',
    'यह आपके अकाउंट का ईमेल पता नहीं है।',
  ],
  'validation.invalidOtp': ['This code is not right', 'यह कोड सही नहीं है'],
  'validation.mustContainEightCharacter': [
    'Use at least 8 characters with a small and a capital letter, a digit and one of ! @ # $ % ^ & * .',
    'कम से कम 8 अक्षर रखें: एक छोटा और एक बड़ा अंग्रेज़ी अक्षर, एक अंक और ! @ # $ % ^ & * . में से एक।',
  ],
  'validation.oldAndNewPassCantBeSame': [
    'Please choose a password that you did not use before.',
    'ऐसा पासवर्ड चुनें जो पहले न रखा हो।',
  ],
  'validation.oldpasswordisnotcorrect': ['Your old password is not right.', 'आपका पुराना पासवर्ड सही नहीं है।'],
  'validation.passwordsMustMatch': ['The two passwords differ.', 'दोनों पासवर्ड अलग हैं।'],
  'validation.phoneNumberIsNotValid': ['Please check the phone number.', 'फ़ोन नंबर जाँच लें।'],
  'validation.pleaseCheckyourEmailForOtp': [
    'Please check the code in our e-mail and enter it again.',
    'हमारे ईमेल में कोड देखें और फिर से भरें।',
  ],
  'validation.pleaseConfirmYourPassword': ['Please enter the password again.', 'पासवर्ड दोबारा भरें।'],
  'validation.pleaseProvideAValidEmailAddress': ['Please check the e-mail address.', 'ईमेल पता जाँच लें।'],
  'validation.pleaseProvideConfirmPassword': ['Please enter the new password again.', 'नया पासवर्ड दोबारा भरें।'],
  'validation.pleaseProvideEmail': ['Please enter the e-mail address.', 'ईमेल पता भरें।'],
  'validation.pleaseProvideGender': ['Please choose one.', 'एक चुनें।'],
  'validation.pleaseProvideName': ['Please enter a name.', 'नाम लिखें।'],
  'validation.pleaseProvidePassword': ['Please enter your password.', 'अपना पासवर्ड भरें।'],
  'validation.pleaseProvideRelation': ['Please choose the relation to the baby.', 'बच्चे से रिश्ता चुनें।'],
  'validation.pleaseSelectMode': ['Where was the temperature taken?', 'तापमान कहाँ से लिया?'],
  'validation.provideAddressLine1': ['Please enter the street and number.', 'गली और मकान नंबर भरें।'],
  'validation.provideCity': ['Please enter the city.', 'शहर भरें।'],
  'validation.provideCountry': ['Please choose the country.', 'देश चुनें।'],
  'validation.provideFullName': ['Please enter the full name.', 'पूरा नाम लिखें।'],
  'validation.providePhoneNumber': ['Please enter the phone number.', 'फ़ोन नंबर भरें।'],
  'validation.providePostalCode': ['Please enter the postal code.', 'पिन कोड भरें।'],
  'validation.userAlreadyExist': [
    'There is already an account with this e-mail address.',
    'इस ईमेल पते से पहले से एक अकाउंट है।',
  ],
  'validation.youCanSetUpdFaceId': [
    'You can switch on unlocking by face or fingerprint at any time in your profile.',
    'चेहरे या फ़िंगरप्रिंट से खोलना कभी भी प्रोफ़ाइल में चालू हो सकता है।',
  ],
  'validation.yourPasswordChanged': ['Please choose a new password before you go on.', 'आगे बढ़ने से पहले नया पासवर्ड चुनें।'],
};
