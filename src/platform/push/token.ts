/** The address under which this device receives push messages. */
export async function pushToken(): Promise<string> {
  const { getDevicePushTokenAsync } = await import('expo-notifications');
  return String((await getDevicePushTokenAsync()).data);
}
