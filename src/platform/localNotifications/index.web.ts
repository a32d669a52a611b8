import type { LastingNotification } from './types';

/** A page that isn't open can't remind anybody: in a browser all reminders come from the server. */
export const LocalNotificationService = {
  initializeChannel() {},
  async askPushNotificationPermission() {},
  hasStarted: (_: string) => false,
  showLasting(_: LastingNotification) {},
  endLasting(_: string) {},
  endAll() {},
  watchLasting: (_: (data: Record<string, string>) => void) => () => {},
};
