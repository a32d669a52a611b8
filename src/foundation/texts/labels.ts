import type { Texts } from '../texts';

/** Names of fields, headings and buttons that several features share. */
export const labels: Texts = {
  'label.addNoteHere': ['Add a note', 'नोट लिखें'],
  'label.addSearchValue': ['Add “{searchValue}”', '“{searchValue}” जोड़ें'],
  'label.amount': ['Amount', 'मात्रा'],
  'label.color': ['Colour', 'रंग'],
  'label.duration': ['Duration', 'कितनी देर'],
  'label.endTime': ['End time', 'खत्म होने का समय'],
  'label.enterName': ['Enter the name', 'नाम लिखें'],
  'label.foodItems': ['Foods', 'खाने की चीज़ें'],
  'label.mode': ['Taken', 'कहाँ से लिया'],
  'label.name': ['Name', 'नाम'],
  'label.nextupin': ['Next, in {time}', 'अगला, {time} में'],
  'label.startTime': ['Start time', 'शुरू होने का समय'],
  'label.symptoms': ['Symptoms', 'लक्षण'],
  'label.tapToSelect': ['Tap to select', 'चुनें'],
  'label.time': ['Time', 'समय'],
  'label.totalDuration': ['Total time', 'कुल समय'],
  'label.type': ['Type', 'टाइप'],
};
