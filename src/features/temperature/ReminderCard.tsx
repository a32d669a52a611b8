import { useState } from 'react';
import { Toggle } from '@/components/choices/Toggle';
import { useNow } from '@/components/dates/useNow';
import { type FormRow, FormRows } from '@/components/layout/FormRows';
import { OnlyWhileOpen } from '@/components/words/OnlyWhileOpen';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { askToLose } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { ActivityReminderConfigModal } from './ActivityReminderConfigModal';
import { deleteBabyActivityConfig, getBabyActivityConfig } from './calls';
import { generateReadableRecurrence, reminderOf } from './reminder';

/** Whether the phone reminds everybody who cares for the baby to measure again, and when. */
export function ReminderCard({ review: { baby, isEmpty } }: { review: Review }) {
  const patientId = baby.id;
  const { data, hasFailed } = useQuery(getBabyActivityConfig, patientId ? { patientId } : undefined);
  const [remove, removing] = useCall(deleteBabyActivityConfig);
  const [isOpen, setOpen] = useState(false);
  const config = reminderOf(data, useNow(data));
  const label = localize('temperature.remindMe');
  if ((!data && hasFailed) || (isEmpty && !config)) return null;

  function toggle(isOn: boolean) {
    if (isOn) return setOpen(true);
    askToLose(localize('alert.areYouSureRemoveTempReminder'), '', localize('temperature.switchOff'), () =>
      remove({ configId: config!.id, patientId }),
    );
  }
  const rows: FormRow[] = [
    {
      key: 'on',
      label,
      control: <Toggle label={label} value={!!config} onValueChange={toggle} disabled={!data || removing} />,
    },
  ];
  if (config)
    rows.push({
      key: 'rule',
      label: localize('temperature.when'),
      value: generateReadableRecurrence(config.reminder),
      onPress: () => setOpen(true),
    });
  return (
    <>
      <FormRows rows={rows} />
      {config && <OnlyWhileOpen />}
      <ActivityReminderConfigModal
        visible={isOpen}
        onClose={() => setOpen(false)}
        baby={baby}
        reminder={config?.reminder}
      />
    </>
  );
}
