import type { TrackedActivity } from '@contract/activities';
import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

interface OfActivity {
  /** Which of them: at least its slug. */
  activityData?: Partial<TrackedActivity>;
}

export const screens = {
  OthersActivity: screen<LogParams & OfActivity>(() => import('./OthersActivityScreen')),
  OthersActivityDetails: screen<DetailParams & OfActivity>(() => import('./OthersActivityDetailsScreen')),
};
