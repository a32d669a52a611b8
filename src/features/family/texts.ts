import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'baby.emergencyInfo.addEmergencyInformationPlus': ['Add a contact', 'कॉन्टैक्ट जोड़ें'],
  'baby.emergencyInfoTypeList.emergencyContact': ['Emergency contact', 'इमरजेंसी कॉन्टैक्ट'],
  'baby.emergencyInfoTypeList.familyDoctor': ['Family doctor', 'फ़ैमिली डॉक्टर'],
  'baby.emergencyInfoTypeList.nearestHospital': ['Nearest hospital', 'सबसे पास का अस्पताल'],
  'baby.emergencyInfoTypeList.other': ['Somebody else', 'कोई और'],
  'baby.emergencyInfoTypeList.paediatrician': ['Paediatrician', 'बच्चों के डॉक्टर'],
  'baby.familyCaregiver.caregivers': ['Caregivers', 'केयरगिवर'],
  'baby.familyCaregiver.parentInfo': ['Parents', 'माता-पिता'],
  'baby.parentsInfo.addParentInfo': ['Add a parent', 'पेरेंट जोड़ें'],
  'baby.parentsInfo.enterOtherTypeHere': ['Neighbour, aunt, nanny', 'पड़ोसी, मौसी, आया'],
  'baby.parentsInfo.otherType': ['Who exactly?', 'कौन, अपने शब्दों में'],
  'baby.parentsInfo.parentInformationWithGivenPhoneNumberIsAlreadyAdded': [
    'Another parent already has this number.',
    'यह नंबर दूसरे पेरेंट का है।',
  ],
  'baby.parentsInfo.parentsInfo': ['Parents', 'माता-पिता'],
  'family.callPerson': ['Call {name}, {phone}', '{name} को फ़ोन करें, {phone}'],
  'family.contactFor': ['Whom to call about {babyName}', '{babyName} के लिए किसे फ़ोन करें'],
  'family.editPerson': ['Edit {name}', '{name} की जानकारी बदलें'],
  'family.parentOf': ['A parent of {babyName}', '{babyName} के पेरेंट'],
  'family.saveContact': ['Save contact', 'कॉन्टैक्ट सेव करें'],
  'family.saveParent': ['Save parent', 'पेरेंट सेव करें'],
  'family.whoIsIt': ['Who is it?', 'ये कौन हैं?'],
};
