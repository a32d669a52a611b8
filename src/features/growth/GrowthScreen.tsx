import type { GrowthKind } from '@contract/codes';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { FormRows } from '@/components/layout/FormRows';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { measureText } from '@/foundation/measures';
import { localize } from '@/foundation/texts';
import { growthLog } from './growthLog';
import { ScaleSliderModal } from './ScaleSliderModal';

const MEASURES: [kind: GrowthKind, label: string][] = [
  ['weight', 'activity.weight'],
  ['height', 'activity.height'],
  ['head', 'activity.headCircumference'],
];

/** Logs how heavy and how long a baby is, or changes it. */
export default logRoute(function GrowthScreen(props: LogProps) {
  const units = useSelector(defaultUnitsSelector);
  const log = useActivityLog(growthLog(units), props);
  const [asked, ask] = useState<GrowthKind>();
  return (
    <LogForm log={log}>
      <LogRows log={log} rows={[{ asks: 'time', field: 'time', label: 'label.time' }]} />
      <FormRows
        rows={MEASURES.map(([kind, label]) => {
          const measure = log.values[kind];
          return {
            key: kind,
            label: localize(label),
            value: measure && measureText(measure, kind, units),
            placeholder: localize('common.add'),
            onPress: () => ask(kind),
          };
        })}
      />
      {MEASURES.map(([kind]) => (
        <ScaleSliderModal
          key={kind}
          visible={asked === kind}
          onClose={() => ask(undefined)}
          kind={kind}
          baby={log.baby}
          value={log.values[kind]}
          onSave={(value) => log.set({ [kind]: value })}
        />
      ))}
    </LogForm>
  );
});
