import NetInfo from '@react-native-community/netinfo';

/** Tells at once and at every change whether the device is online; returns how to stop. */
export const watchNetwork = (onChange: (connected: boolean) => void) =>
  NetInfo.addEventListener(({ isConnected }) => onChange(isConnected !== false));
