import {
  AndroidImportance,
  getLastNotificationResponse,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { Platform } from 'react-native';
import { apiLevel } from '@/platform/deviceInfo';

/** From this version on, Android asks before it shows any notification. */
const ASKS_FIRST = 33;

export const LocalNotificationService = {
  initializeChannel() {
    if (Platform.OS !== 'android') return;
    setNotificationChannelAsync('wfd_app', {
      name: 'wfd app',
      description: 'A channel to categorize your notifications',
      importance: AndroidImportance.DEFAULT,
    }).catch(() => {});
  },
  async askPushNotificationPermission() {
    if (apiLevel >= ASKS_FIRST) await requestPermissionsAsync().catch(() => {});
  },
  /** The notification of this device itself whose press started the app. */
  launchedBy() {
    const request = getLastNotificationResponse()?.notification.request;
    return request && { id: request.identifier, ...request.content.data };
  },
};
