import type { ActivityConfig } from '@contract/activities';
import type { Id } from '@contract/types';
import { savesLog } from '@/features/activityLog/calls';
import { learnt, questionOf } from '@/foundation/store/answers';
import { call, deletes } from '@/foundation/store/call';

export const submitTemperatureRecord = savesLog('TEMPERATURE/SET_TEMPERATURE_RECORD');

// Reminders, one for each activity of a baby

export const getBabyActivityConfig = call(
  'GLOBAL/GET_BABY_ACTIIVITY_CONFIG',
  'GET /patient-tracking/activity/config/{patientId}',
);

/** The answer to a change says how it stands: nobody has to be asked. */
const changed = (patientId: Id, gone: (config: ActivityConfig) => boolean, ...added: ActivityConfig[]) =>
  learnt<ActivityConfig[]>(questionOf(getBabyActivityConfig, { patientId }), ({ data = [] }) => ({
    data: [...data.filter((config) => !gone(config)), ...added],
  }));

export const submitBabyActivityConfig = call(
  'GLOBAL/SUBMIT_BABY_ACTIIVITY_CONFIG',
  'POST /patient-tracking/activity/config/{patientId}',
  {
    after: (saved, { patientId }) => [
      changed(patientId, ({ id, activityType }) => id === saved.id || activityType === saved.activityType, saved),
    ],
  },
);

export const deleteBabyActivityConfig = call(
  'GLOBAL/DELETE_BABY_ACTIIVITY_CONFIG',
  ({ configId }: { configId: Id; patientId: Id }) =>
    deletes('DELETE /patient-tracking/activity/config/{configId}')({ configId }),
  { after: (_, { configId, patientId }) => [changed(patientId, ({ id }) => id === configId)] },
);
