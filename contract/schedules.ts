// What is planned for a baby, and what came of it.
import { z } from 'zod';
import type { Activity } from './activities';
import { iso } from './common';
import type { Milestone } from './milestones';
import type { Id } from './types';

export const scheduleQuery = z.object({ startDate: iso, endDate: iso });

/** Planned doses have their due time in `startDate`, logged ones the time when they were taken or skipped. */
export type Dose = Omit<Activity<'medicine'>, 'id'> & { id?: Id };
export type Vaccination = Activity<'vaccination'>;
/** The log's fields are there only once the milestone is logged. */
export type PlanItem = { activityType: 'milestone'; details: Milestone } & Partial<
  Activity<'milestone'> & { active: true }
>;

interface Schedule {
  results: Dose[];
  totalCount: number;
}

export interface ScheduleCalls {
  /** All of the baby's: planned, given and skipped. */
  'GET /patient-tracking/activity/vaccination/{patientId}/vaccinationSchedule': { answer: { results: Vaccination[] } };
  'GET /patient-tracking/btmedicine/{patientId}/medicine-schedule': {
    data: z.infer<typeof scheduleQuery>;
    answer: Schedule;
  };
  /** One entry a plan, without an id: it can be logged any number of times. */
  'GET /patient-tracking/btmedicine/{patientId}/get-as-needed-medicines': { answer: Pick<Schedule, 'results'> };
  'GET /patient-tracking/activity/milestone/{patientId}/milestonePlan': {
    answer: {
      results: PlanItem[];
      /** What parents should know about the ages. */
      about: string;
    };
  };
}
