/** What was written to the support waits so many milliseconds on the device to be sent. */
export const KEPT_FOR = 7 * 24 * 3_600_000;
