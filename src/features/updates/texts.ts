import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'inApp.later': ['Later', 'बाद में'],
  'inApp.recommendUpdateMsg': [
    'A newer version with small improvements is ready for you.',
    'छोटे-छोटे सुधारों के साथ नया वर्शन आपके लिए तैयार है।',
  ],
  'inApp.updateAvailable': ['Update available', 'नया अपडेट आया है'],
  'user.appUpdateAvailable': ['App update available', 'ऐप का नया अपडेट आया है'],
  'user.tapToUpdate': ['Tap to update', 'अपडेट करने के लिए टैप करें'],
};
