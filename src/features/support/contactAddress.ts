import type { User } from '@contract/account';
import { APPLE_RELAY_DOMAIN } from '@/foundation/config';

const isRelay = (email: string) => email.toLowerCase().endsWith(`@${APPLE_RELAY_DOMAIN}`);

/** Where answers reach the user; nothing while no address is proved that people read. */
export const provedEmail = ({ email, emailVerified, alternateEmail = '' }: User) =>
  emailVerified && email && !isRelay(email) ? email : alternateEmail;
