import { APP_SHARE_LINK } from '@/foundation/config';
import { shareMessage } from '@/foundation/share';
import { localize } from '@/foundation/texts';

/** Recommends the app to somebody. */
export async function shareAppMessage() {
  const message = localize('user.msg_AppLink', { AppLink: APP_SHARE_LINK });
  await shareMessage({ title: localize('common.awesomeContents'), message });
}
