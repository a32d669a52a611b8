import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** As Expo does it. It would bring along what only phones need, and each visitor would wait for it. */
export function showApp(App: ComponentType) {
  if (__DEV__) require('expo'); // code that is changed shows at once
  AppRegistry.registerComponent('main', () => App);
  AppRegistry.runApplication('main', { rootTag: document.getElementById('root') });
}
