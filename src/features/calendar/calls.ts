import { call } from '@/foundation/store/call';

export const getCalenderData = call('CALENDERS/GET_REMINDERS', 'POST /patient-tracking/calendar/search');
