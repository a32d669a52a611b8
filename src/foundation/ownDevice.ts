import { deviceRecord } from '@/platform/deviceInfo/record';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY, saveToStorage } from './storage';
import { send } from './store/call';

/** This device with the address of its messages, as the server registers it. */
export const ownDevice = () => ({
  ...deviceRecord,
  deviceToken: getFromStorage(KEY.FCM_TOKEN) ?? undefined,
});

/** Keeps what the server says to it: whether messages come while the app is closed. See `promises`. */
export const register =
  (name: 'POST /user/devices' | 'POST /user/devices/add') => async (device: { data: ReturnType<typeof ownDevice> }) => {
    const { isReached } = await send(name, device);
    saveToStorage(KEY.IS_REACHED, isReached);
  };
