import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

interface FeedingParams extends LogParams {
  /** The kind of feed to begin with. */
  passedSelectedTitle?: string;
  /** The item of the daily routine that is answered: it says the kind, so there are no tabs. */
  scheduleItem?: object;
}

export const screens = {
  Feeding: screen<FeedingParams>(() => import('./FeedingScreen')),
  FeedingDetail: screen<DetailParams & { subType?: string }>(() => import('./FeedingDetailScreen')),
};
