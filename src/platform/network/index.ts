import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

// Else it asks a server of its own every minute whether the internet can be reached.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Only a clear "no" counts: some devices don't know. */
const connected = ({ isConnected }: NetInfoState) => isConnected !== false;

/** Tells at once and at every change whether the device is online; returns how to stop. */
export const watchNetwork = (onChange: (connected: boolean) => void) =>
  NetInfo.addEventListener((state) => onChange(connected(state)));

export const isConnected = async () => connected(await NetInfo.fetch());
