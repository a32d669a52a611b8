import type { LastingNotification } from './types';

/** What a browser shows outlives its page, and goes on coming where no server heard of the sign-out. */
async function endMessages() {
  const registration = await navigator.serviceWorker?.getRegistration();
  for (const message of (await registration?.getNotifications()) ?? []) message.close();
  await (await registration?.pushManager?.getSubscription())?.unsubscribe();
}

/** A page that isn't open can't remind anybody: in a browser all reminders come from the server. */
export const LocalNotificationService = {
  initializeChannel() {},
  async askPushNotificationPermission() {},
  hasStarted: (_: string) => false,
  showLasting(_: LastingNotification) {},
  endLasting(_: string) {},
  endAll: () => void endMessages().catch(() => {}),
  watchLasting: (_: (data: Record<string, string>) => void) => () => {},
};
