import { getDevicePushTokenAsync } from 'expo-notifications';

/** The address under which this device receives push messages. */
export const pushToken = async (): Promise<string> => String((await getDevicePushTokenAsync()).data);
