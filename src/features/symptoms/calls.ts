import { savesLog } from '@/features/activityLog/calls';
import { SHOWS_BABIES } from '@/features/babies/calls';

export const submitSymptomsRecord = savesLog('SYMPTOMS/SET_SLEEP_RECORD', SHOWS_BABIES);
