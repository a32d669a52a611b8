import { type ShareRequest, share } from '@/platform/share';
import { localize } from './texts';
import { showToast } from './toast';

/** Recommends and invites: by the device's share sheet, or by the clipboard, which nobody would notice by itself. */
export async function shareMessage(content: ShareRequest) {
  const outcome = await share(content).catch(() => 'dismissed');
  if (outcome === 'copied' && !content.url) showToast({ text1: localize('common.copied') });
}
