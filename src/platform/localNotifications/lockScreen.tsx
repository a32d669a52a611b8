import type { LastingNotification } from './types';

/** Only iPhones show what lasts there: on Android it is a notification like others. */
export const lockScreen = { show(_: LastingNotification) {}, end(_: string) {}, endAll() {} };
