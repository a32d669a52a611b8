import type { PushMessage } from '@contract/notifications';
import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  IosAuthorizationStatus,
  type Notification,
  requestPermissionsAsync,
} from 'expo-notifications';
import type { Push } from './types';

export type { Push };

function messageOf({ request }: Notification): PushMessage {
  const { title, body, data } = request.content;
  return { notification: { title: title ?? '', body: body ?? undefined }, data: data as PushMessage['data'] };
}

const isPush = ({ request }: Notification) =>
  !!request.trigger && 'type' in request.trigger && request.trigger.type === 'push';

export const push: Push = {
  async askPermission() {
    const { granted, ios } = await requestPermissionsAsync({
      ios: { allowAlert: true, allowBadge: true, allowSound: true, allowDisplayInCarPlay: true },
    });
    return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
  },
  launchMessage() {
    const launched = getLastNotificationResponse()?.notification;
    if (!launched || !isPush(launched)) return undefined;
    clearLastNotificationResponse(); // a restart of the app must not press it again
    return messageOf(launched);
  },
  watch({ onOpened, onReceived }) {
    const watches = [
      addNotificationResponseReceivedListener(
        ({ notification }) => isPush(notification) && onOpened(messageOf(notification)),
      ),
      addNotificationReceivedListener((notification) => isPush(notification) && onReceived(messageOf(notification))),
    ];
    return () => {
      for (const watch of watches) watch.remove();
    };
  },
  deliver() {},
};
