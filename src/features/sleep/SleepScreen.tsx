import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { between, endingAt } from '@/features/activityLog/log';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { FallingAsleep } from './FallingAsleep';
import { sleepLog } from './sleepLog';

/** Logs a sleep, timed or by hand, or changes one. */
export default logRoute(function SleepScreen(props: LogProps) {
  const log = useActivityLog(sleepLog, props);
  const { startDate: start, endDate: end } = log.values;
  return (
    <LogForm log={log}>
      <LogRows
        log={log}
        rows={[
          { asks: 'time', field: 'startDate', label: 'sleep.beginTime', change: (at) => between(at, end) },
          { asks: 'time', field: 'endDate', label: 'label.endTime', from: start, change: (at) => between(start, at) },
          {
            asks: 'duration',
            field: 'duration',
            label: 'label.totalDuration',
            change: (seconds) => endingAt(end, seconds),
          },
        ]}
      />
      <FallingAsleep babyName={props.baby.firstName} sleep={log.values} onChange={log.set} />
    </LogForm>
  );
});
