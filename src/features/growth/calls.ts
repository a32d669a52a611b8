import { savesLog } from '@/features/activityLog/calls';
import { SHOWS_BABIES } from '@/features/babies/calls';

export const submitGrowthRecord = savesLog('GROWTH/SET_GROWTH_RECORD', SHOWS_BABIES);
