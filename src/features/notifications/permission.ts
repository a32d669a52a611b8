import { getFcmToken } from '@/foundation/storage';
import { push } from '@/platform/push';

/** Asks the user once; with the permission, this device gets its address for messages. */
export async function requestUserPermission() {
  if (await push.askPermission()) getFcmToken();
}
