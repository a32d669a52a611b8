import { z } from 'zod';
import { draft, flag, optional, paging, text } from './common';
import type { Day, Id } from './types';

export const milestoneSearch = paging.extend({
  /** Anywhere in the title. */
  name: optional(z.string().max(200)),
  /** What babies learn; else what memories are linked to, the user's own among them. */
  isDevelopmentMilestone: optional(flag),
});

const MAX_MILESTONE_TITLE = 100;
export const milestoneBody = z.object({ title: text(MAX_MILESTONE_TITLE).min(1), ...draft });

type MilestoneSearchAnswer = {
  results: Milestone[];
  /** The baby's logs of the listed milestones. */
  activities: { id: Id; milestone_id: Id }[];
};

export type Milestone = {
  id: Id;
  slug: string;
  title: string;
  isDevelopmentMilestone: boolean;
  category?: { id: Id; name: string; slug: string; order: number };
  ageGroup?: { name: string; metaData: { value: number } };
  bornMilestone?: boolean;
  notes?: string;
  content?: string;
  images?: { type: string; url: string }[];
  details?: { date?: Day };
};

export interface MilestoneCalls {
  'POST /patient-tracking/activity/milestone/{patientId}/search': {
    data: z.infer<typeof milestoneSearch>;
    answer: MilestoneSearchAnswer;
  };
  'GET /milestone/{milestoneId}': { answer: Milestone };
  'POST /milestone': { data: z.infer<typeof milestoneBody>; answer: Milestone };
  /** By their age in months. */
  'GET /milestone/get-age-groups': { answer: { id: Id; name: string; meta_data: { value: number } }[] };
}
