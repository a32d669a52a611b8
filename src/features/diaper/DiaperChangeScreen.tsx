import { Choices } from '@/components/choices/Choices';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { AnalyticsEvents } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { useColorRow } from './colors';
import { diaperLog, hasStool } from './diaperLog';
import { consistencyList, rashList, textureList, titleList } from './options';

const events = AnalyticsEvents.diaperChange;

/** Logs a diaper change, or changes one. */
export default logRoute(function DiaperChangeScreen(props: LogProps) {
  const log = useActivityLog(diaperLog, props);
  const { type, color } = log.values;
  const colorRow = useColorRow(color, (color) => log.set({ color }));

  return (
    <LogForm log={log}>
      <Choices
        look="segments"
        label={localize('label.type')}
        items={titleList.map(({ value, translationKey }) => ({ value, title: localize(translationKey) }))}
        isOn={(value) => value === type}
        onPress={(type) => log.set({ type })}
      />
      <LogRows log={log} rows={[{ asks: 'time', field: 'time', label: 'label.time' }]} />
      {hasStool(type) && (
        <LogRows
          log={log}
          title="common.details"
          rows={[
            colorRow,
            {
              asks: 'choice',
              field: 'consistency',
              label: 'label.consistency',
              options: consistencyList,
              event: events.consistency_pressed,
            },
            {
              asks: 'choice',
              field: 'texture',
              label: 'label.textureAndMore',
              options: textureList,
              event: events.texture_pressed,
            },
          ]}
        />
      )}
      <LogRows
        log={log}
        title="label.skinCondition"
        rows={[
          {
            asks: 'choice',
            field: 'skinRash',
            label: 'label.rash',
            options: rashList,
            event: events.skin_condition_pressed,
          },
        ]}
      />
    </LogForm>
  );
});
