import { isConnected } from '@/platform/network';
import { alertBox } from './helpers';
import { localize } from './texts';

/** For "Try again" after a lost connection: goes on, or says that there is still none. */
export async function ifConnected(goOn: () => void) {
  if (await isConnected()) goOn();
  else alertBox(localize('common.alert'), localize('common.internetNotConnectedYet'));
}
