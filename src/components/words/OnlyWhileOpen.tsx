import { isAlwaysReached } from '@/foundation/promises';
import { localize } from '@/foundation/texts';
import { CustomText, type } from './CustomText';

/** Beside the switch of a reminder, before somebody relies on it. */
export function OnlyWhileOpen() {
  'use no memo'; // it reads the device
  return isAlwaysReached() ? null : <CustomText {...type.quiet}>{localize('common.remindsWhileOpen')}</CustomText>;
}
