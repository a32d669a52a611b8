import type { CallName } from '@contract/calls';
import type { Baby, Day, Id } from '@contract/types';
import { call, send } from '@/foundation/store/call';
import { ownTimezone } from '@/foundation/timezones';

const DAY = 'GET /patient-tracking/routine/{patientId}';
const outdates: CallName[] = [DAY, 'GET /patient-tracking/app-api/{patientId}/app-home-details'];

export const getBabyScheduleData = call('GET_BABY-SCHEDULE-DATA', DAY);
/** Asks for a day of the phone, wherever its account lives. */
export const dayOf = ({ id }: Pick<Baby, 'id'>, date: Day) =>
  id ? { patientId: id, data: { date, timezone: ownTimezone() } } : undefined;

export const postBabyScheduleData = call('POST_BABY-SCHEDULE-DATA', 'POST /patient-tracking/routine/{patientId}', {
  outdates,
});
/** What is gone already is deleted: by somebody else, or by an earlier try whose answer got lost. */
export const deleteBabyScheduleData = call(
  'DELETE_BABY-SCHEDULE-DATA',
  async (which: { routineId: Id }) => {
    await send('DELETE /patient-tracking/routine/{routineId}', which).catch((error) => {
      if (error?.status !== 404) throw error;
    });
  },
  { outdates },
);
/** The given day becomes the last one of the item. */
export const deleteAllRoutine = call('DELETE-ALL-ROUTINE', 'PUT /patient-tracking/routine/{routineId}/stop-routine?', {
  outdates,
});
