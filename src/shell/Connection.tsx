import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { setCurrentNetworkState } from '@/foundation/app/routines';
import { getNetworkStateSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { isConnected, watchNetwork } from '@/platform/network';
import { NetworkInfo } from './StatusScreens';

/** Tells the app whether the device is online, and the parent when it no longer is. */
export function Connection() {
  const dispatch = useDispatch();
  const isOnline = useSelector(getNetworkStateSelector);
  const report = (connected: boolean) => dispatch(setCurrentNetworkState(connected));
  useEffect(() => watchNetwork(report), []);

  async function tryAgain() {
    if (await isConnected())
      report(true); // a restart would lose what was typed
    else alertBox(localize('common.alert'), localize('common.internetNotConnectedYet'));
  }
  return <NetworkInfo netInfo={isOnline} handleRequest={tryAgain} />;
}
