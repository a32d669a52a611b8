import NetInfo from '@react-native-community/netinfo';

// Else it asks a server of its own every minute whether the internet can be reached.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Tells at once and at every change whether the device is online; returns how to stop. */
export const watchNetwork = (onChange: (connected: boolean) => void) =>
  NetInfo.addEventListener(({ isConnected }) => onChange(isConnected !== false));
