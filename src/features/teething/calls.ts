import type { Baby } from '@contract/types';
import { getBabyTrackingActivitiesTimeline } from '@/features/activities/calls';
import { savesLog } from '@/features/activityLog/calls';
import { useQuery } from '@/foundation/store/useQuery';
import { eruptedTeeths } from './teeth';

export const submitTeethingRecord = savesLog('TEETHING/SET_TEETHING_RECORD');

/** The record of each tooth that a baby has. */
export function useRecordedTeeth({ id }: Baby) {
  const data = { activityType: 'teething', sortBy: 'startDate', sortOrder: 1, page: 1, size: 100 } as const;
  const { data: found } = useQuery(getBabyTrackingActivitiesTimeline, id ? { patientId: id, data } : undefined);
  return eruptedTeeths(found?.results ?? []);
}
