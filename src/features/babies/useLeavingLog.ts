import type { Baby } from '@contract/babies';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { checkisPrimaryOnly } from '@/foundation/activity';
import { askToLose } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { askForWhom } from './askForWhom';
import { endOwnAccess, getCareGiveApi } from './calls';

/** For everybody but the main parent, who can't leave. */
export function useLeavingLog(baby: Baby) {
  const { id: patientId, firstName: babyName, babyAccessId: accessId } = baby;
  const { data: people } = useQuery(getCareGiveApi, checkisPrimaryOnly(baby) ? undefined : { patientId });
  const [end] = useCall(endOwnAccess, { quiet: true });
  const errors = useErrorDialog();
  const title = localize('family.leave', { babyName });
  async function leave(everywhere: boolean) {
    const answer = await end({ accessId, data: { everywhere } });
    if (!answer.ok) errors.showRefusal(answer, () => leave(everywhere));
  }
  function ask() {
    const text = localize('family.leaveText');
    const alsoFor = people?.find(({ id }) => id === accessId)?.alsoFor;
    if (alsoFor) askForWhom({ title, ends: true, text, baby, alsoFor, turn: leave });
    else askToLose(title, text, localize('common.leave'), () => leave(false));
  }
  return { title, ask, dialog: errors.dialog };
}
