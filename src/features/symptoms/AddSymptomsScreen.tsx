import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useSymptoms } from '@/features/activities/useTaxonomy';
import { degrees } from '@/features/activities/words';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { MeasureRows } from '@/features/growth/MeasureRows';
import { modeListData } from '@/features/temperature/options';
import { readersUnit, SCALES, takenOf } from '@/features/temperature/reading';
import { ScaleSliderTempModal } from '@/features/temperature/ScaleSliderTempModal';
import { alarmOf } from '@/features/temperature/TemperatureAlertCard';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { symptomsLog } from './symptomsLog';

const MODE = { asks: 'choice', field: 'mode', label: 'label.mode', options: modeListData } as const;

/** Logs what a parent notices of an ill baby, and what was measured meanwhile. */
export default logRoute(function AddSymptomsScreen(props: LogProps) {
  const { updateData, routineId, navigateFrom } = props.params;
  const units = useSelector(defaultUnitsSelector);
  const unit = readersUnit(units);
  const log = useActivityLog(symptomsLog(units), props);
  const [isMeasuring, setMeasuring] = useState(false);
  const { reading, mode, time, symptoms } = log.values;
  // A stored measurement is a record of its own, and a visit to a doctor asks for each apart.
  const asksForMeasures = !updateData && !routineId && navigateFrom !== 'APPOINTMENTS_DETAILS';
  return (
    <LogForm log={log}>
      <LogRows
        log={log}
        rows={[
          { asks: 'time', field: 'time', label: 'label.time' },
          { asks: 'choices', field: 'symptoms', label: 'label.symptoms', ...useSymptoms() },
        ]}
      />
      {asksForMeasures && (
        <LogRows
          log={log}
          rows={[
            {
              key: 'reading',
              label: localize('activity.category.temperature'),
              value: degrees(reading, { units }),
              placeholder: localize('common.add'),
              onPress: () => setMeasuring(true),
              onDelete: reading && (() => log.set({ reading: undefined, mode: undefined })),
            },
            ...(reading ? [MODE] : []),
          ]}
        />
      )}
      {alarmOf(log.baby, time, reading && { ...reading, mode }, symptoms)}
      {asksForMeasures && (
        <>
          <MeasureRows log={log} kinds={['weight', 'height']} rule="median" />
          <ScaleSliderTempModal
            visible={isMeasuring}
            onClose={() => setMeasuring(false)}
            title={localize('temperature.ofBaby', { babyName: log.baby.firstName })}
            reading={reading ?? { temperature: SCALES[unit].normal, unit }}
            unit={unit}
            taken={takenOf(log.baby, time, mode)}
            onChange={(next) => log.set({ reading: next })}
          />
        </>
      )}
    </LogForm>
  );
});
