/**
 * `CLOCK=2028-02-29T23:30 npm run test:e2e` starts the tests at that time of that day, in the zone of TZ. Time goes on
 * from there, for servers and pages too; tests that set a time of their own keep it.
 */
const { CLOCK } = process.env;
export const clockOffset = CLOCK ? Date.parse(CLOCK) - Date.now() : 0;

/** Runs in pages too, and so uses nothing from around it: also no named function, which the compiler would mark. */
export function moveClock(by: number) {
  const { now } = Date;
  Date.now = () => now() + by;
  globalThis.Date = new Proxy(Date, {
    construct(Real, values, as) {
      return Reflect.construct(Real, values.length ? values : [now() + by], as);
    },
  });
}

if (CLOCK) moveClock(clockOffset);
