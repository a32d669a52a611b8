import { permissions } from '@/platform/permissions';

/** The address under which this device receives push messages; "" while the user doesn't allow any. */
export async function pushToken(): Promise<string> {
  if (!(await permissions.notifications())) return '';
  const { getDevicePushTokenAsync } = await import('expo-notifications');
  return String((await getDevicePushTokenAsync()).data);
}
