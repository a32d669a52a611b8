import { Linking } from 'react-native';
import { permissions } from '@/platform/permissions';

export const arePushesAllowed = permissions.notifications;

export const canShowPushes = () => true;

/** Opens the app's own page in the settings of the device; false when that isn't possible. */
export const openAppSettings = () =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
