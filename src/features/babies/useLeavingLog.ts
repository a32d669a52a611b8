import type { Baby } from '@contract/babies';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { askToLose } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { endOwnAccess } from './calls';

/** For everybody but the main parent, who can't leave. */
export function useLeavingLog({ firstName, babyAccessId: accessId }: Baby) {
  const [end] = useCall(endOwnAccess, { quiet: true });
  const errors = useErrorDialog();
  const title = localize('family.leave', { babyName: firstName });
  async function leave() {
    const answer = await end({ accessId });
    if (!answer.ok) errors.showRefusal(answer, leave);
  }
  return {
    title,
    ask: () => askToLose(title, localize('family.leaveText'), localize('common.leave'), leave),
    dialog: errors.dialog,
  };
}
