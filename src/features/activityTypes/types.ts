import type { TrackedActivity } from '@contract/activities';
import { getActivityGroupList } from '@/features/activities/groups';
import { isGroup } from '@/features/activities/useActivityTypes';
import { colors } from '@/foundation/theme';

/** All types under their headings. The entry that stands for the other activities is left out: they are here themselves. */
export const groupsOf = (types: TrackedActivity[]) =>
  getActivityGroupList(
    types.filter((type) => !isGroup(type)).sort((one, other) => one.order - other.order),
    'Tracking',
  );

export function moved<Item>(list: Item[], from: number, to: number): Item[] {
  const rest = list.filter((_, place) => place !== from);
  return [...rest.slice(0, to), list[from]!, ...rest.slice(to)];
}

// What parents choose from for an activity of their own

export const activityColors = [
  colors.DiaperChangeColor1,
  colors.DiaperChangeColor2,
  colors.DiaperChangeColor3,
  colors.DiaperChangeColor4,
  colors.DiaperChangeColor5,
  colors.DiaperChangeColor6,
  colors.DiaperChangeColor7,
  colors.DiaperChangeColor2,
].map((value, place) => ({ id: place + 1, value }));

export const activityIcons = [
  'bath-time',
  'diaper-change',
  'feeding',
  'growth',
  'medicine',
  'milestone',
  'play-time',
  'pumping',
  'sleep',
  'story-time',
  'symptoms',
  'temperature',
  'teething',
  'vaccination',
];
