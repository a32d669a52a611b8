import { savesLog } from '@/features/activityLog/calls';
import { call } from '@/foundation/store/call';

export const getMilestonePlan = call(
  'MILESTONE/GET_MILESTONE_PLAN',
  'GET /patient-tracking/activity/milestone/{patientId}/milestonePlan',
);
export const getMilestonesById = call('MILESTONE/GET_MILESTONE_BYID', 'GET /milestone/{milestoneId}');
export const getSearchMilestones = call(
  'MILESTONE/GET_SEARCH_MILESTONE',
  'POST /patient-tracking/activity/milestone/{patientId}/search',
);
export const createMilestones = call('MILESTONE/CREATE_MILESTONES', 'POST /milestone', {
  outdates: ['POST /patient-tracking/activity/milestone/{patientId}/search'],
});
export const submitMilestone = savesLog('MILESTONE/SUBMIT_MILESTONE');
