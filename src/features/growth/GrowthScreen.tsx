import { useSelector } from 'react-redux';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { growthLog } from './growthLog';
import { MeasureRows } from './MeasureRows';

/** Logs how heavy and how long a baby is, or changes it. */
export default logRoute(function GrowthScreen(props: LogProps) {
  const units = useSelector(defaultUnitsSelector);
  const log = useActivityLog(growthLog(units), props);
  return (
    <LogForm log={log}>
      <LogRows log={log} rows={[{ asks: 'time', field: 'time', label: 'label.time' }]} />
      <MeasureRows log={log} kinds={['weight', 'height', 'head']} />
    </LogForm>
  );
});
