import { ACTIVITY_CATEGORY, type ActivityCategory, type ActivityTypeCode } from '@contract/codes';
import type { Text } from '../../foundation/refusals';
import {
  diaperSums,
  feedingSums,
  growthMeans,
  type Means,
  ofBegun,
  otherSums,
  pumpingMeans,
  pumpingSums,
  type Sums,
  sleepSummary,
  temperatureMeans,
  temperatureSummary,
} from './summary';

/** All that the server knows of an activity, beside what its area does when one is logged: see `LogRules`. */
type Kind<Type extends ActivityTypeCode = any> = {
  title: Text;
  category: ActivityCategory;
  /** Nobody can switch it off. */
  alwaysTracked?: true;
  /** Its logs answer a plan: until then they are only planned. */
  isPlanned?: true;
  /** Several may happen at the same moment. */
  mayCoincide?: true;
  sums: Sums<Type>;
  /** For charts that show means by day or by age. */
  means?: Means<Type>;
};
const { CARE, HEALTH, GROWTH, OTHER } = ACTIVITY_CATEGORY;

/** Of what is too rare, or is no amount. */
const none: Sums = () => [];
const planned = { alwaysTracked: true, isPlanned: true, mayCoincide: true, sums: none } as const;

/** In the order in which a baby gets them. */
export const KINDS: Record<ActivityTypeCode, Kind> = {
  feeding: { title: ['Feeding', 'दूध और खाना'], category: CARE, sums: feedingSums },
  sleep: { title: ['Sleep', 'नींद'], category: CARE, sums: sleepSummary },
  diaper: { title: ['Diaper change', 'डायपर बदलना'], category: CARE, sums: diaperSums },
  pumping: {
    title: ['Pumping', 'दूध निकालना'],
    category: CARE,
    sums: pumpingSums,
    means: pumpingMeans,
  },
  medicine: { title: ['Medicine', 'दवा'], category: HEALTH, ...planned },
  vaccination: { title: ['Vaccination', 'टीके'], category: HEALTH, ...planned },
  temperature: {
    title: ['Temperature', 'तापमान'],
    category: HEALTH,
    alwaysTracked: true,
    sums: ofBegun(temperatureSummary),
    means: temperatureMeans,
  },
  symptoms: { title: ['Symptoms', 'लक्षण'], category: HEALTH, sums: none },
  growth: {
    title: ['Growth', 'वज़न-लंबाई'],
    category: GROWTH,
    alwaysTracked: true,
    sums: none,
    means: growthMeans,
  },
  teething: {
    title: ['Teething', 'दाँत निकलना'],
    category: GROWTH,
    alwaysTracked: true,
    mayCoincide: true,
    sums: none,
  },
  milestone: { title: ['Milestone', 'पड़ाव'], category: GROWTH, ...planned },
  // Apps that were installed long ago know this entry by its title, in every language.
  other: { title: ['Other', 'Other'], category: OTHER, sums: otherSums },
} satisfies { [Type in ActivityTypeCode]: Kind<Type> };

export const PLANNED_TYPES = (Object.keys(KINDS) as ActivityTypeCode[]).filter((type) => KINDS[type].isPlanned);
