import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'notification.browserDecides': [
    'Your browser decides this. Press the symbol beside the address to change it.',
    'यह आपका ब्राउज़र तय करता है। इसे बदलने के लिए पते के पास वाला चिह्न दबाएँ।',
  ],
  'notification.changeNotificationSettings': ['Notifications are off', 'सूचनाएँ बंद हैं'],
  'notification.couldNotLoad': [
    'Your notifications could not be loaded. Please check your connection.',
    'आपकी सूचनाएँ लोड नहीं हो सकीं। कृपया अपना कनेक्शन देखें।',
  ],
  'notification.keepItOn': ['Keep them on', 'चालू रखें'],
  'notification.keepThisOneReceiveYourDevice': [
    'Reminders for medicines, feeds and appointments arrive on this device only while notifications are on.',
    'दवाओं, दूध और अपॉइंटमेंट की याद इस डिवाइस पर तभी आती है जब सूचनाएँ चालू हों।',
  ],
  'notification.needToGivePermissionGotoSettings': [
    'Allow notifications in the settings of your device to get reminders.',
    'याद दिलाने के लिए अपने डिवाइस की सेटिंग में सूचनाओं की अनुमति दें।',
  ],
  'notification.noTurnOff': ['Turn off', 'बंद करें'],
  'notification.nothingYet': ['Reminders and answers will gather here.', 'याद दिलाने वाले संदेश और जवाब यहाँ मिलेंगे।'],
  'notification.notificationSettings': ['Notification settings', 'सूचना सेटिंग'],
  'notification.pushNotification': ['Notifications on this device', 'इस डिवाइस पर सूचनाएँ'],
  'notification.settings': ['Open settings', 'सेटिंग खोलें'],
  'notification.unread': ['New', 'नई'],
  'profile.markAllRead': ['Mark all read', 'सभी पढ़ी हुई'],
  'profile.noNotificationFound': ['No notifications yet', 'अभी कोई सूचना नहीं'],
  'profile.notifications': ['Notifications', 'सूचनाएँ'],
};
