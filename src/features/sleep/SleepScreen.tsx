import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { changesOf } from '@/features/activityLog/log';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { FallingAsleep } from './FallingAsleep';
import { sleepLog } from './sleepLog';

/** Logs a sleep, timed or by hand, or changes one. */
export default logRoute(function SleepScreen(props: LogProps) {
  const log = useActivityLog(sleepLog, props);
  const changes = changesOf(log.values, log);
  return (
    <LogForm log={log}>
      <LogRows
        log={log}
        rows={[
          { asks: 'time', field: 'startDate', label: 'sleep.beginTime', change: changes.start },
          { asks: 'time', field: 'endDate', label: 'label.endTime', from: changes.earliestEnd, change: changes.end },
          { asks: 'duration', field: 'duration', label: 'label.totalDuration', change: changes.length },
        ]}
      />
      <FallingAsleep babyName={props.baby.firstName} sleep={log.values} onChange={log.set} />
    </LogForm>
  );
});
