import { useDispatch, useSelector } from 'react-redux';
import { setCurrentNetworkState } from '@/foundation/app/routines';
import { getNetworkStateSelector } from '@/foundation/app/selectors';
import { ifConnected } from '@/foundation/connection';
import { NetworkInfo } from './StatusScreens';

/** Says when the device is no longer online. */
export function Connection() {
  const dispatch = useDispatch();
  const isOnline = useSelector(getNetworkStateSelector);
  // A restart would lose what was typed.
  const tryAgain = () => ifConnected(() => dispatch(setCurrentNetworkState(true)));
  return <NetworkInfo netInfo={isOnline} handleRequest={tryAgain} />;
}
