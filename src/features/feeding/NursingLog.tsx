import { BREAST_SIDE } from '@contract/codes';
import { Choices } from '@/components/choices/Choices';
import { LogForm } from '@/features/activityLog/LogForm';
import type { LogProps } from '@/features/activityLog/logRoute';
import { SideTimesForm } from '@/features/activityLog/SideTimesForm';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { localize } from '@/foundation/texts';
import { lastBreastOf, nursingLog } from './nursingLog';

const SIDES = Object.values(BREAST_SIDE);

/** Nursing, timed for each breast or by hand. */
export function NursingLog(props: LogProps) {
  const log = useActivityLog(nursingLog, props);
  const label = localize('pumping.whichBreastYouLastNurshed');
  const last = (
    <Choices
      label={label}
      items={SIDES.map((value) => ({ value, title: localize(`timer.${value}`) }))}
      isOn={(side) => side === lastBreastOf(log.values)}
      onPress={(lastBreast) => log.set({ lastBreast })}
    />
  );
  return (
    <LogForm log={log}>
      <SideTimesForm log={log} rows={[{ key: 'last', label, control: last }]} />
    </LogForm>
  );
}
