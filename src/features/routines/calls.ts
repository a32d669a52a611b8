import type { Baby } from '@contract/babies';
import type { CallName } from '@contract/calls';
import type { Day } from '@contract/types';
import { call, deletes } from '@/foundation/store/call';

const DAY = 'GET /patient-tracking/routine/{patientId}';
const outdates: CallName[] = [DAY, 'GET /patient-tracking/app-api/{patientId}/app-home-details'];

export const getBabyScheduleData = call('GET_BABY-SCHEDULE-DATA', DAY);
export const dayOf = ({ id }: Pick<Baby, 'id'>, date: Day) => (id ? { patientId: id, data: { date } } : undefined);

export const postBabyScheduleData = call('POST_BABY-SCHEDULE-DATA', 'POST /patient-tracking/routine/{patientId}', {
  outdates,
});
export const deleteBabyScheduleData = call(
  'DELETE_BABY-SCHEDULE-DATA',
  deletes('DELETE /patient-tracking/routine/{routineId}'),
  { outdates },
);
/** The given day becomes the last one of the item. */
export const deleteAllRoutine = call('DELETE-ALL-ROUTINE', 'PUT /patient-tracking/routine/{routineId}/stop-routine?', {
  outdates,
});
