import { savesLog } from '@/features/activityLog/calls';

export const submitPumpingRecord = savesLog('PUMPING/SET_PUMPING_RECORD');
