import { savesLog } from '@/features/activityLog/calls';

export const submitOtherRecord = savesLog('OTHER/SET_OTHER_RECORD');
