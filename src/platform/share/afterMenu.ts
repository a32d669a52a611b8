import { Platform } from 'react-native';

const LEAVING = 500;

/**
 * Before the phone shows something of its own. What is opened over a menu on its way out an iPhone closes in place of the
 * menu, which stays unseen over the app: nothing takes a press any more.
 */
export const afterMenu = () =>
  new Promise<void>((goOn) => (Platform.OS === 'ios' ? setTimeout(goOn, LEAVING) : goOn()));
