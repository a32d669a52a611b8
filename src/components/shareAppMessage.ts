import { APP_SHARE_LINK } from '@/foundation/config';
import { shareMessage } from '@/foundation/share';
import { localize } from '@/foundation/texts';
import type { ShareRequest } from '@/platform/share';

/** Recommends the app to somebody, with a picture if one is given. */
export async function shareAppMessage(content: ShareRequest = {}) {
  const message = localize('user.msg_AppLink', { AppLink: APP_SHARE_LINK });
  await shareMessage({ title: localize('common.awesomeContents'), message, ...content });
}
