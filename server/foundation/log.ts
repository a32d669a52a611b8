const told = (error: unknown): string => {
  if (!(error instanceof Error)) return String(error);
  const { stack = error.message, cause, code } = error as Error & { code?: string };
  return `${stack}${code ? `\n    code ${code}` : ''}${cause ? `\n    because of ${told(cause)}` : ''}`;
};

/** What happened and where. The rest of an error stays out of the log: the database adds the values of its query there. */
export const logError = (what: string, error: unknown) => console.error(`${what}: ${told(error)}`);

const latest = new Map<string, number>();

/** For what fails all calls alike, once a minute: on a full disk the log itself takes room. */
export function logForAll(what: string, error: unknown) {
  const now = performance.now();
  if (now - (latest.get(what) ?? Number.NEGATIVE_INFINITY) < 60_000) return;
  latest.set(what, now);
  logError(what, error);
}
