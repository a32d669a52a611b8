import type { GrowthKind } from '@contract/codes';

/** Keys of what parents call the measures. */
export const measureNames: Record<GrowthKind, string> = {
  weight: 'activity.weight',
  height: 'activity.height',
  head: 'activity.headCircumference',
};
