import { useState } from 'react';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { REFERRAL_LINK } from '@/foundation/config';
import { shareMessage } from '@/foundation/share';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { getLatestReferalCode } from './calls';

/** Invites a friend with the user's own code, never without one. */
export function useInvitation() {
  const { data, reload } = useQuery(getLatestReferalCode, {});
  const [isWanted, setWanted] = useState(false);
  const { dialog, showRefusal } = useErrorDialog();

  async function invite() {
    setWanted(true);
    const known = data ? { ok: true as const, data } : await reload();
    setWanted(false);
    if (!known.ok) return showRefusal(known, invite);
    const { code } = known.data;
    await shareMessage({ message: localize('user.message_link_code', { code, link: ` ${REFERRAL_LINK}` }) });
  }
  return { invite, isBusy: isWanted, dialog };
}
