import { ACTIVITY_CATEGORY } from '@contract/codes';
import type { ActivityType, Id } from '@contract/types';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { useCall } from '@/foundation/store/useCall';
import { activityTypesOfBabiesSelector, getBabyTrackingActivityType } from './slice';

/** What a baby tracks, switched off types included. Loads when `needed` turns true; until then shows what is known. */
export function useActivityTypes(babyId: Id | undefined, needed = true) {
  const types = useSelector(activityTypesOfBabiesSelector)[babyId ?? ''];
  const [load, loading] = useCall(getBabyTrackingActivityType, { quiet: true });
  const [failed, setFailed] = useState(false);

  async function reload() {
    if (!babyId) return;
    setFailed(false);
    const answer = await load({ patientId: babyId });
    if (!answer.ok && !answer.superseded) setFailed(true);
  }
  useEffect(() => {
    if (needed) reload();
  }, [babyId, needed]);

  return { types, loading, failed, reload };
}

export const isOther = ({ category }: ActivityType) => category === ACTIVITY_CATEGORY.OTHER;

/** The entry that stands for all other activities together. */
export const isGroup = ({ slug }: ActivityType) => slug === BTActivityTypeEnum.OTHER;

/** The types that are switched on, in the order that the parents chose. */
export const activeTypes = (types: ActivityType[] = []) =>
  types.filter(({ active }) => active).sort((a, b) => a.order - b.order);

/** The same, with one entry for all the other activities, while one of them is on. */
export function withOthersAsOne(types?: ActivityType[]) {
  const active = activeTypes(types);
  const hasOthers = active.some((type) => isOther(type) && !isGroup(type));
  return active.filter((type) => (isGroup(type) ? hasOthers : !isOther(type)));
}
