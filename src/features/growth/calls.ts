import { savesLog } from '@/features/activityLog/calls';

export const submitGrowthRecord = savesLog('GROWTH/SET_GROWTH_RECORD');
