import { ACTIVITY_STATUS, type ActivityStatus } from '@contract/codes';
import { View } from 'react-native';
import { type Status, StatusChip } from '@/components/words/StatusChip';
import { localize } from '@/foundation/texts';

const STATES: Record<ActivityStatus | 'overdue' | 'unlogged', [Status, string]> = {
  [ACTIVITY_STATUS.PENDING]: ['due', 'medicine.due'],
  [ACTIVITY_STATUS.COMPLETED]: ['done', 'common.taken'],
  [ACTIVITY_STATUS.NOT_COMPLETE]: ['skipped', 'common.skipped'],
  overdue: ['overdue', 'common.overdue'],
  unlogged: ['due', 'medicine.notLogged'],
};

export function DoseStatus({ status, text }: { status: keyof typeof STATES; text?: string }) {
  const [state, usual] = STATES[status];
  return (
    // Beside and below other things: the chip itself keeps to the start of its place.
    <View>
      <StatusChip status={state} text={text ?? localize(usual)} />
    </View>
  );
}
