import type { TrackedActivity } from '@contract/activities';
import { ACTIVITY_CATEGORY } from '@contract/codes';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { activityKind } from './register';
import { isGroup, isOther } from './useActivityTypes';

const { CARE, HEALTH, GROWTH, OTHER } = ACTIVITY_CATEGORY;
type Section = [titleKey: string, category: string];
const MENU: Section[] = [
  ['more.babyActivityC', CARE],
  ['more.healthC', HEALTH],
  ['more.growthC', GROWTH],
  ['more.otherActivitiesC', OTHER],
];
const CONFIGURATION: Section[] = [
  ['more.infantCareC', CARE],
  ['more.healthTrackingC', HEALTH],
  ['more.growthTrackingC', GROWTH],
  ['more.otherActivitiesC', OTHER],
];

type Tracked = Pick<TrackedActivity, 'slug' | 'category'>;

/** The types under their headings, empty ones included. "Tracking" lists every other activity, the menu one entry for all. */
export function getActivityGroupList<Entry extends Tracked>(activityTypes: Entry[] = [], mode?: string) {
  if (mode === 'calendar') {
    return [
      { title: localize('more.healthC'), data: activityTypes.filter(({ slug }) => activityKind(slug)?.isPlanned) },
    ];
  }
  const isTracking = mode === 'Tracking';
  const listed = activityTypes.filter((entry) => isTracking || !isOther(entry) || isGroup(entry));
  // Who chooses what to track looks for sleep beside health.
  const categoryOf = ({ slug, category }: Entry) => (isTracking && slug === Type.SLEEP ? HEALTH : category);
  return (isTracking ? CONFIGURATION : MENU).map(([titleKey, category]) => ({
    title: localize(titleKey),
    data: listed.filter((entry) => categoryOf(entry) === category),
  }));
}
