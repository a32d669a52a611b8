import { reloadAppAsync } from 'expo';

/** Everything in memory is lost, as after a fresh launch. */
export const restartApp = () => {
  reloadAppAsync();
};
