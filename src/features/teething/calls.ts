import type { Baby } from '@contract/babies';
import { getBabyTrackingActivitiesTimeline } from '@/features/activities/calls';
import { savesLog } from '@/features/activityLog/calls';
import { useQuery } from '@/foundation/store/useQuery';

export const submitTeethingRecord = savesLog('TEETHING/SET_TEETHING_RECORD');

/** The teeth that were logged for a baby, newest first; nothing until they are known. */
export function useTeeth({ id }: Baby) {
  const data = { activityType: 'teething', sortBy: 'startDate', sortOrder: 1, page: 1, size: 100 } as const;
  const { data: found } = useQuery(getBabyTrackingActivitiesTimeline, id ? { patientId: id, data } : undefined);
  return found?.results;
}
