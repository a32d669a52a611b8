import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'inApp.later': ['Later', 'बाद में'],
  'inApp.recommendUpdateMsg': [
    'A newer version with small improvements is ready for you.',
    'छोटे-छोटे सुधारों के साथ नया संस्करण आपके लिए तैयार है।',
  ],
  'inApp.updateAvailable': ['Update available', 'अपडेट उपलब्ध है'],
  'user.appUpdateAvailable': ['App update available', 'ऐप का अपडेट उपलब्ध है'],
  'user.tapToUpdate': ['Tap to update', 'अपडेट करने के लिए टैप करें'],
};
