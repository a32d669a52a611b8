import { savesLog } from '@/features/activityLog/calls';

export const submitSymptomsRecord = savesLog('SYMPTOMS/SET_SLEEP_RECORD');
