import type { Texts } from '@/foundation/texts';

/** In alphabetical order. */
export const texts: Texts = {
  'activity.baby_growth_above_average': [
    'This is more than usual. At this age, most children measure {from} to {to}.',
    'यह आम माप से ज़्यादा है। इस उम्र में ज़्यादातर बच्चों का माप {from} से {to} होता है।',
  ],
  'activity.baby_growth_below_average': [
    'This is less than usual. At this age, most children measure {from} to {to}.',
    'यह आम माप से कम है। इस उम्र में ज़्यादातर बच्चों का माप {from} से {to} होता है।',
  ],
  'symptoms.looksHigherThanTheAge': [
    'This looks high for the age. Usual is {from} to {to}.',
    'इस उम्र के हिसाब से यह ज़्यादा लगता है। आम तौर पर माप {from} से {to} होता है।',
  ],
  'symptoms.looksLowerThanTheAge': [
    'This looks low for the age. Usual is {from} to {to}.',
    'इस उम्र के हिसाब से यह कम लगता है। आम तौर पर माप {from} से {to} होता है।',
  ],
};
