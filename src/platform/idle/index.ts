const LATEST = 5000;

/** For what nobody waits for: runs after that time, once nothing is left to draw or to answer. Returns how to call it off. */
export function whenIdle(run: () => void, after = 0) {
  let request = 0;
  const timer = setTimeout(() => {
    if (typeof requestIdleCallback === 'function') request = requestIdleCallback(run, { timeout: LATEST });
    else run(); // Safari
  }, after);
  return () => {
    clearTimeout(timer);
    if (request) cancelIdleCallback(request);
  };
}
