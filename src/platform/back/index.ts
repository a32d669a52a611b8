import { BackHandler } from 'react-native';

/** The phone's back key asks the newest listener first; the first that answers true has dealt with it. */
export function onBackKey(listener: () => boolean): () => void {
  const watch = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => watch.remove();
}

/** Overlays get the key from the system itself, steps by `onBackKey`. */
export const onBackOver = (_close: () => void) => () => {};

export const leaveApp = () => BackHandler.exitApp();
