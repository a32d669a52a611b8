import type { GrowthKind } from '@contract/codes';
import type { Iso } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { FormRows } from '@/components/layout/FormRows';
import type { ActivityLog } from '@/features/activityLog/useActivityLog';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { type Measured, measureText } from '@/foundation/measures';
import { localize } from '@/foundation/texts';
import { measureNames } from './names';
import { ScaleSliderModal } from './ScaleSliderModal';
import type { growthWarning } from './warning';

interface MeasureRowsProps {
  log: Pick<ActivityLog<Measured & { time: Iso }>, 'baby' | 'values' | 'set'>;
  kinds: readonly GrowthKind[];
  /** When it asks whether a value is right. */
  rule?: Parameters<typeof growthWarning>[0];
}

/** What was measured of a baby, as far as it was. */
export function MeasureRows({ log, kinds, rule }: MeasureRowsProps) {
  const units = useSelector(defaultUnitsSelector);
  const [asked, ask] = useState<GrowthKind>();
  return (
    <>
      <FormRows
        rows={kinds.map((kind) => {
          const measure = log.values[kind];
          return {
            key: kind,
            label: localize(measureNames[kind]),
            value: measure && measureText(measure, kind, units),
            placeholder: localize('common.add'),
            onPress: () => ask(kind),
            onDelete: measure && (() => log.set({ [kind]: undefined })),
          };
        })}
      />
      {kinds.map((kind) => (
        <ScaleSliderModal
          key={kind}
          visible={asked === kind}
          onClose={() => ask(undefined)}
          kind={kind}
          baby={log.baby}
          at={log.values.time}
          value={log.values[kind]}
          onSave={(value) => log.set({ [kind]: value })}
          rule={rule}
        />
      ))}
    </>
  );
}
