import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { setSharedGroupItem } from '@/foundation/widgets';
import { activityKind, activityKinds } from './register';

type Named = Pick<Baby, 'id' | 'firstName'>;

/**
 * Tells the widgets on the home screen of the phone what was last; without a record, that there is none. Who knows one
 * kind of record alone says which: the widget may be about another.
 */
export function showOnWidget(activityType: string, baby: Named, newest?: Activity, subType?: string) {
  const widget = activityKind(activityType)?.widget;
  if (!widget || (subType && widget.subType && subType !== widget.subType)) return;
  const summary = newest ? widget.latest(newest, baby) : widget.none?.(baby);
  return setSharedGroupItem(baby.id + widget.key, { isActivityPresent: !!newest, ...summary });
}

/** The same for all of them. Records of another baby are left alone. */
export async function showAllOnWidgets(records: Activity[] | null | undefined, baby: Named) {
  const babyId = records?.[0]?.babyId;
  if (!records || !babyId || babyId !== baby?.id) return;
  for (const [type] of activityKinds()) {
    await showOnWidget(
      type,
      baby,
      records.find(({ activityType }) => activityType === type),
    );
  }
}
