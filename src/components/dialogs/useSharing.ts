import { useState } from 'react';
import { alertBox } from '@/foundation/helpers';
import { shareMessage } from '@/foundation/share';
import { localize } from '@/foundation/texts';
import type { ShareRequest } from '@/platform/share';

/** Hands on what has to be drawn or fetched first, and says so where that fails. */
export function useSharing(prepare: () => Promise<ShareRequest>) {
  const [isBusy, setBusy] = useState(false);
  async function send() {
    setBusy(true);
    try {
      await shareMessage(await prepare());
    } catch {
      alertBox(localize('common.couldNotShare'));
    }
    setBusy(false);
  }
  return [send, isBusy] as const;
}
