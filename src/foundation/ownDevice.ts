import { deviceRecord } from '@/platform/deviceInfo/record';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY } from './storage';

/** This device with the address of its messages, as the server registers it. */
export const ownDevice = () => ({
  ...deviceRecord,
  deviceToken: getFromStorage(LOCAL_STORAGE_DATA_KEY.FCM_TOKEN) ?? undefined,
});
