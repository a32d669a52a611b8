import { useState } from 'react';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { type ShareRequest, share } from '@/platform/share';

/** Hands on a picture or film that has to be drawn or fetched first, and says so where that fails. */
export function useSharing(prepare: () => Promise<ShareRequest>) {
  const [isBusy, setBusy] = useState(false);
  async function send() {
    setBusy(true);
    try {
      await share(await prepare());
    } catch {
      alertBox(localize('common.couldNotShare'));
    }
    setBusy(false);
  }
  return [send, isBusy] as const;
}
