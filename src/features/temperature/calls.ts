import { savesLog } from '@/features/activityLog/calls';
import { call } from '@/foundation/store/call';

export const submitTemperatureRecord = savesLog('TEMPERATURE/SET_TEMPERATURE_RECORD');

/** A page of advice; once read, it is there without a connection too. */
export const getHighFeverContent = call('TEMPERATURE/GET_HIGH_FEVER', 'GET /cms/page/{slug}', { isKept: true });
