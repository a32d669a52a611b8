import { FAQ_MODULE } from '@contract/codes';
import { hasGoogle } from '../../pages/googlePages';
import type { Services } from '../../services';
import { hasDoctors } from '../consultations/hasDoctors';

const ABOUT_GOOGLE = 'google-and-email';

/** Nobody reads how to ask a doctor where none answers, nor about a way to sign in that this server doesn't have. */
export async function offeredHelp(services: Services) {
  const areDoctorsThere = await hasDoctors(services);
  return ({ id, module }: { id?: string; module?: string }) =>
    (areDoctorsThere || module !== FAQ_MODULE.ASK_EXPERT) && (hasGoogle(services.settings) || id !== ABOUT_GOOGLE);
}
