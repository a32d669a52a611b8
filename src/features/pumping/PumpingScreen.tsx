import { useSelector } from 'react-redux';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { SideTimesForm } from '@/features/activityLog/SideTimesForm';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { BottleCard } from '@/features/feeding/BottleCard';
import { AnalyticsEvents } from '@/foundation/analytics';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { amountFor } from '@/foundation/units';
import { pumpingLog, wholeAmount, withAmount } from './pumpingLog';

/** Logs a pumping, timed for each breast or by hand, or changes one. */
export default logRoute(function PumpingScreen(props: LogProps) {
  const log = useActivityLog(pumpingLog, props);
  const units = useSelector(defaultUnitsSelector);
  const whole = wholeAmount(log.values);
  const { value, unit } = whole ? amountFor(units, whole) : {};
  return (
    <LogForm log={log}>
      <LogRows
        log={log}
        title="pumping.amountPumped"
        rows={[
          {
            asks: 'amount',
            field: 'leftAmount',
            label: 'pumping.leftBreast',
            change: (amount) => withAmount(log.values, 'leftAmount', amount),
          },
          {
            asks: 'amount',
            field: 'rightAmount',
            label: 'pumping.rightBreast',
            change: (amount) => withAmount(log.values, 'rightAmount', amount),
          },
          {
            key: 'whole',
            label: localize('pumping.totalAmount'),
            value: whole && `${value} ${localize(unit!)}`,
            placeholder: '–',
          },
        ]}
      />
      <SideTimesForm log={log} />
      <BottleCard bottle={log.values} onChange={log.set} event={AnalyticsEvents.pumping.stash_pressed} />
    </LogForm>
  );
});
