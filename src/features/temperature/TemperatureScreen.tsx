import { useSelector } from 'react-redux';
import { useSymptoms } from '@/features/activities/useTaxonomy';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { modeListData } from './options';
import { ReadingCard } from './ReadingCard';
import { readersUnit, takenOf } from './reading';
import { alarmOf } from './TemperatureAlertCard';
import { temperatureLog } from './temperatureLog';

/** Logs what the thermometer shows, or changes it. */
export default logRoute(function TemperatureScreen(props: LogProps) {
  const { baby } = props;
  const unit = readersUnit(useSelector(defaultUnitsSelector));
  const log = useActivityLog(temperatureLog(unit, baby), props);
  const { time, mode, symptoms } = log.values;
  return (
    <LogForm log={log}>
      <ReadingCard
        title={localize('temperature.ofBaby', { babyName: baby.firstName })}
        reading={log.values}
        unit={unit}
        taken={takenOf(baby, time, mode)}
        onChange={(reading) => log.set({ ...reading, isRead: true })}
      />
      {alarmOf(baby, time, log.values, symptoms)}
      <LogRows
        log={log}
        rows={[
          { asks: 'time', field: 'time', label: 'label.time' },
          { asks: 'choice', field: 'mode', label: 'label.mode', options: modeListData },
          { asks: 'choices', field: 'symptoms', label: 'label.symptoms', ...useSymptoms() },
        ]}
      />
    </LogForm>
  );
});
