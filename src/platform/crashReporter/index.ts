import { report } from '@/platform/collector';
import { buildNumber } from '@/platform/deviceInfo';

const address = process.env.EXPO_PUBLIC_CRASH_URL;
const KEPT_LINES = 20;
let lines: string[] = [];

export const crashReporter = {
  /** Lines that go along with the next error. */
  log(line: string) {
    lines = [...lines, line].slice(-KEPT_LINES);
  },
  recordError(error: unknown) {
    const { message, stack } = error instanceof Error ? error : { message: String(error), stack: undefined };
    report(address, { message, stack, build: buildNumber, log: lines });
    lines = [];
  },
};
