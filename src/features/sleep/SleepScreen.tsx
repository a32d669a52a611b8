import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { FallingAsleep } from './FallingAsleep';
import { between, endingAt, sleepLog } from './sleepLog';

/** Logs a sleep, timed or by hand, or changes one. */
export default logRoute(function SleepScreen(props: LogProps) {
  const log = useActivityLog(sleepLog, props);
  const { startDate, endDate, duration } = log.values;
  return (
    <LogForm log={log}>
      <LogRows
        log={log}
        rows={[
          {
            asks: 'time',
            label: 'sleep.beginTime',
            value: startDate,
            onPick: (start) => log.set(between(start, endDate)),
          },
          {
            asks: 'time',
            label: 'label.endTime',
            value: endDate,
            from: startDate,
            onPick: (end) => log.set(between(startDate, end)),
          },
          {
            asks: 'duration',
            label: 'label.totalDuration',
            value: duration,
            onPick: (seconds) => log.set(endingAt(endDate, seconds)),
          },
        ]}
      />
      <FallingAsleep babyName={props.baby.firstName} sleep={log.values} onChange={log.set} />
    </LogForm>
  );
});
