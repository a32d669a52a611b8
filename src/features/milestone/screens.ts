import type { Baby } from '@contract/babies';
import type { PlanItem } from '@contract/schedules';
import { screen } from '@/components/screen';
import type { LogParams } from '@/features/activityLog/log';

interface TabParams {
  babyDetails?: Baby;
  /** Opens on what is still open. */
  selectedPendingTab?: boolean;
}

export interface MilestoneParams extends LogParams {
  /** The milestone to log; without one it is looked for first. */
  data?: PlanItem;
  /** It is too early to log it: the age from which on that makes sense. */
  minAgeForUpdate?: string;
  /** The name of one of the parent's own, to be added first. */
  searchText?: string;
}

export const screens = {
  MilestoneDetails: screen<TabParams>(() => import('./MilestoneDetailsScreen')),
  MilestoneDetailsEdit: screen<MilestoneParams>(() => import('./MilestoneDetailsEdit')),
  AddCustomMilestone: screen<MilestoneParams>(() => import('./MilestoneDetailsEdit')),
};
