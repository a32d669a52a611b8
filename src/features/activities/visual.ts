import type { ActivityType } from '@contract/types';
import { images } from '@/assets/images';
import { activityTypeColorCode } from '@/foundation/activity';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { activityName, rowOf } from './table';

/** A record, a tracked type or whatever else stands for an activity. */
export interface Shown extends Partial<Pick<ActivityType, 'slug' | 'title' | 'icon' | 'color'>> {
  activityType?: string;
  otherActivityType?: string;
  feeding?: { feedType?: string };
  diaper?: { type?: string };
  details?: { icon?: string } | object;
}

export interface Visual {
  name: string;
  color: string;
  picture: (typeof images)[string];
}

/** Name, colour and picture of an activity: `activityVisual('sleep')`, or of a record or a tracked type. */
export function activityVisual(of: string | Shown): Visual {
  const item: Shown = typeof of === 'string' ? { slug: of } : of;
  const type = item.slug ?? (item.activityType === Type.OTHER && item.otherActivityType) ?? item.activityType ?? '';
  const slug = type || item.activityType || Type.OTHER;
  const kind = item.feeding?.feedType ?? item.diaper?.type;
  const icon = item.icon ?? (item.details as { icon?: string } | undefined)?.icon;
  return {
    name: item.title ?? activityName(slug),
    color: item.color || activityTypeColorCode(item.feeding?.feedType ?? slug),
    picture:
      images[`activity-${slug}-${kind}`] ??
      images[`activity-${icon}`] ??
      images[rowOf(slug)?.picture ?? `activity-${slug}`] ??
      images['activity-other'],
  };
}
