import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { setCurrentNetworkState } from '@/foundation/app/routines';
import { getNetworkStateSelector } from '@/foundation/app/selectors';
import { ifConnected } from '@/foundation/connection';
import { watchNetwork } from '@/platform/network';
import { NetworkInfo } from './StatusScreens';

/** Tells the app whether the device is online, and the parent when it no longer is. */
export function Connection() {
  const dispatch = useDispatch();
  const isOnline = useSelector(getNetworkStateSelector);
  const report = (connected: boolean) => dispatch(setCurrentNetworkState(connected));
  useEffect(() => watchNetwork(report), []);

  const tryAgain = () => ifConnected(() => report(true)); // a restart would lose what was typed
  return <NetworkInfo netInfo={isOnline} handleRequest={tryAgain} />;
}
