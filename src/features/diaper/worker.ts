import { serveAggregate, serveSave, serveSearch } from '@/features/activityLog/calls';
import { worker } from '@/foundation/store/worker';
import * as diaper from './slice';

export default worker(
  [
    serveSave(diaper.submitDiaperRecord),
    serveSearch(diaper.getBabyTrackingActivitiesTimeline, true),
    serveSearch(diaper.getBabyTrackingActivities),
    serveAggregate(diaper.getAggregateData),
  ],
  diaper.setLocalError,
);
