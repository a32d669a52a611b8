import type { PushMessage } from '@contract/types';
import type { Push } from './types';

export type { Push };

type Listeners = Parameters<Push['watch']>[0];
const watching = new Set<Listeners>();
const tell = (event: keyof Listeners, message: PushMessage) => {
  for (const listeners of watching) listeners[event](message);
};

const isAllowed = () => globalThis.Notification?.permission === 'granted';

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
    if (!document.hidden || !isAllowed()) return tell('onReceived', message);
    const { title, body } = message.notification;
    const shown = new Notification(title, { body });
    shown.onclick = () => {
      window.focus();
      shown.close();
      tell('onOpened', message);
    };
  },
};
