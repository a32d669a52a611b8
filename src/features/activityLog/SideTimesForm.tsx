import type { FormRow } from '@/components/layout/FormRows';
import { secondsToMinutes } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { LogRows } from './LogRows';
import { changesOf } from './log';
import { elapsedTime, ranAtOnce, type SideTimes, wholeTime, withEnds, withSide } from './sideTimes';
import type { ActivityLog } from './useActivityLog';

interface SideTimesFormProps<Values extends SideTimes> {
  log: ActivityLog<Values>;
  /** What else is asked about the sides. */
  rows?: FormRow[];
}

/** When it was, and how long on each breast. */
export function SideTimesForm<Values extends SideTimes>({ log, rows = [] }: SideTimesFormProps<Values>) {
  const { startDate, endDate, left, right } = log.values;
  const times = { startDate, endDate, left, right };
  const changes = changesOf({ startDate, endDate, duration: wholeTime(times) }, log);
  const change = (next: SideTimes) => next as Partial<Values>;
  return (
    <>
      <LogRows
        log={log}
        rows={[
          {
            asks: 'time',
            field: 'startDate',
            label: 'label.startTime',
            to: changes.latestStart,
            change: (at) => change(withEnds(times, changes.start(at))),
          },
          {
            asks: 'time',
            field: 'endDate',
            label: 'label.endTime',
            from: changes.earliestEnd,
            change: (at) => change(withEnds(times, changes.end(at))),
          },
        ]}
      />
      <LogRows
        log={log}
        title="pumping.PlzEnterTheTimeSpentNursing"
        rows={[
          {
            asks: 'duration',
            field: 'left',
            label: 'pumping.leftBreast',
            mayBeNone: true,
            change: (left) => change(withSide(times, { left }, log)),
          },
          {
            asks: 'duration',
            field: 'right',
            label: 'pumping.rightBreast',
            mayBeNone: true,
            change: (right) => change(withSide(times, { right }, log)),
          },
          {
            key: 'whole',
            label: localize('label.totalDuration'),
            note: localize(ranAtOnce(times) ? 'pumping.atOnce' : 'pumping.calculated'),
            value: secondsToMinutes(elapsedTime(times)),
          },
          ...rows,
        ]}
      />
    </>
  );
}
