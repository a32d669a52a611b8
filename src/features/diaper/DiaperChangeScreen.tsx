import { DIAPER_TYPE } from '@contract/codes';
import { TabBar } from '@/components/layout/TabBar';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { LOSES_TAB } from '@/features/forms/useLeaving';
import { AnalyticsEvents } from '@/foundation/analytics';
import { isShowDataLostPopup } from '@/foundation/validation';
import { useColorRow } from './colors';
import { type DiaperValues, diaperLog, NO_DETAILS } from './diaperLog';
import { consistencyList, rashList, textureList, titleList } from './options';

const events = AnalyticsEvents.diaperChange;
const TYPES = titleList.map(({ value, translationKey }) => ({ id: value, title: translationKey }));

/** Logs a diaper change, or changes one. */
export default logRoute(function DiaperChangeScreen(props: LogProps) {
  const log = useActivityLog(diaperLog, props);
  const { type, color } = log.values;
  const hasStool = type === DIAPER_TYPE.DIRTY || type === DIAPER_TYPE.MIXED;
  const colorRow = useColorRow(color, (color) => log.set({ color }));

  function switchTo(next: DiaperValues['type']) {
    if (next === type) return;
    const lost = log.record ? NO_DETAILS : { ...NO_DETAILS, notes: '', images: [] };
    log.leaving.askFirst(isShowDataLostPopup(lost, log.values) && LOSES_TAB, () => log.set({ ...lost, type: next }));
  }

  return (
    <LogForm log={log}>
      <TabBar tabList={TYPES} selectedTab={type} onPress={switchTo} />
      <LogRows log={log} rows={[{ asks: 'time', field: 'time', label: 'label.time' }]} />
      {hasStool && (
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
