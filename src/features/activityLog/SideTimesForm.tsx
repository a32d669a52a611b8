import type { FormRow } from '@/components/layout/FormRows';
import { secondsToMinutes } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { LogRows } from './LogRows';
import { elapsedTime, ranAtOnce, type SideTimes, withEnds, withSide } from './sideTimes';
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
            to: endDate,
            change: (at) => change(withEnds(times, { startDate: at })),
          },
          {
            asks: 'time',
            field: 'endDate',
            label: 'label.endTime',
            from: startDate,
            change: (at) => change(withEnds(times, { endDate: at })),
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
            change: (left) => change(withSide(times, { left })),
          },
          {
            asks: 'duration',
            field: 'right',
            label: 'pumping.rightBreast',
            mayBeNone: true,
            change: (right) => change(withSide(times, { right })),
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
