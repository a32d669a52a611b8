import type { Activity } from '@contract/activities';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { deleteActivity } from '@/features/activities/calls';
import { isUserEditDeleteActivity } from '@/foundation/activity';
import { userSelector } from '@/foundation/app/selectors';
import { askToDelete } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import type { ActivityLog } from './useActivityLog';

interface DeleteEntryProps {
  log: ActivityLog<any>;
  record: Activity;
  /** What the parent knows it by. */
  name: string;
}

/** At the end of the form that changes an entry: takes it out of the log. */
export function DeleteEntry({ log, record, name }: DeleteEntryProps) {
  const user = useSelector(userSelector);
  const [remove, isDeleting] = useCall(deleteActivity, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();
  if (!isUserEditDeleteActivity(log.baby, user, record)) return null;

  async function drop() {
    const answer = await remove({ activityId: record.id });
    if (answer.ok) log.leaveDeleted();
    else showRefusal(answer, drop);
  }
  return (
    <>
      <RoundedButton
        look="danger"
        title={localize('activity.deleteEntry')}
        loader={isDeleting}
        disabled={isDeleting || log.isSaving}
        onPress={() => askToDelete(name, drop)}
      />
      {dialog}
    </>
  );
}
