import type { PushMessage } from '@contract/notifications';
import type { Push } from './types';

export type { Push };

type Listeners = Parameters<Push['watch']>[0];
const watching = new Set<Listeners>();
const tell = (event: keyof Listeners, message: PushMessage) => {
  for (const listeners of watching) listeners[event](message);
};

const isAllowed = () => globalThis.Notification?.permission === 'granted';

/** By `public/notifications.js`, which sends back what was pressed. */
async function show(message: PushMessage) {
  await navigator.serviceWorker.register('/notifications.js');
  const { title, body } = message.notification;
  // Another tab may be showing it just now: it stays one.
  await (await navigator.serviceWorker.ready).showNotification(title, { body, data: message, tag: message.id });
}
navigator.serviceWorker?.addEventListener('message', ({ data }) => tell('onOpened', data));

/** As long as the page is open, the browser itself shows messages that come while another page is in front. */
export const push: Push = {
  async askPermission() {
    await globalThis.Notification?.requestPermission();
    return isAllowed();
  },
  launchMessage: () => undefined,
  watch(listeners) {
    watching.add(listeners);
    return () => watching.delete(listeners);
  },
  deliver(message) {
    const isReceived = () => tell('onReceived', message);
    if (document.hidden && isAllowed()) show(message).catch(isReceived);
    else isReceived();
  },
};
