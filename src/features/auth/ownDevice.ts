import { getFromStorage, LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';
import { deviceRecord } from '@/platform/deviceInfo/record';

/** This device with the address of its messages, as the server registers it. */
export const ownDevice = () => ({
  ...deviceRecord,
  deviceToken: getFromStorage(LOCAL_STORAGE_DATA_KEY.FCM_TOKEN) ?? undefined,
});
