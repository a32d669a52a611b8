import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'others.choose': ['Choose what to track', 'चुनें कि क्या दर्ज करना है'],
  'others.noneTracked': ['{babyName} has no other activities yet', '{babyName}: अभी कोई दूसरी एक्टिविटी नहीं'],
  'others.saved': ['{activityName} saved', '{activityName}: दर्ज हुआ'],
  'others.times_one': ['time', 'बार'],
  'others.times_other': ['times', 'बार'],
};
