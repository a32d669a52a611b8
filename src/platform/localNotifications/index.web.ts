import type { LastingNotification } from './types';

/** The messages that a browser shows outlive their page. */
async function closeMessages() {
  const registration = await navigator.serviceWorker?.getRegistration();
  for (const message of (await registration?.getNotifications()) ?? []) message.close();
}

/** A page that isn't open can't remind anybody: in a browser all reminders come from the server. */
export const LocalNotificationService = {
  initializeChannel() {},
  async askPushNotificationPermission() {},
  hasStarted: (_: string) => false,
  showLasting(_: LastingNotification) {},
  endLasting(_: string) {},
  endAll: () => void closeMessages().catch(() => {}),
  watchLasting: (_: (data: Record<string, string>) => void) => () => {},
};
