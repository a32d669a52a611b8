import { serveAggregate, serveSave } from '@/features/activityLog/calls';
import { worker } from '@/foundation/store/worker';
import { getAggregateData, setLocalError, submitSleepRecord } from './slice';

export default worker([serveSave(submitSleepRecord), serveAggregate(getAggregateData)], setLocalError);
