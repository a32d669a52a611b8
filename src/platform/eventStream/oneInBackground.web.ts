const TURN = 'listens in the background';
/** Who is alone there has its turn long before. */
const A_MOMENT = 1_000;

/** Calls back once no other tab has the turn; the returned function passes it on. */
function takeTurn(onTurn: () => void) {
  const leaving = new AbortController();
  const { signal } = leaving;
  const hold = () => {
    onTurn();
    return new Promise((done) => signal.addEventListener('abort', done));
  };
  navigator.locks.request(TURN, { signal }, hold).catch(() => {}); // left before it had the turn
  return () => leaving.abort();
}

/**
 * Browsers open six connections to a server. With a lasting one for each tab nothing would load any more in the sixth: of
 * those in the background one stays connected, and shows messages for all. `connect` returns how to disconnect.
 */
export function oneInBackground(connect: () => () => void) {
  if (!navigator.locks) return connect(); // the page came over an open network
  let disconnect: (() => void) | undefined;
  let passOn: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const open = () => {
    disconnect ??= connect();
  };
  const close = () => {
    disconnect?.();
    disconnect = undefined;
  };
  const leave = () => {
    clearTimeout(timer);
    passOn?.();
  };

  function settle() {
    leave();
    if (!document.hidden) return open();
    timer = setTimeout(close, A_MOMENT);
    passOn = takeTurn(() => {
      clearTimeout(timer);
      open();
    });
  }

  settle();
  document.addEventListener('visibilitychange', settle);
  return () => {
    document.removeEventListener('visibilitychange', settle);
    leave();
    close();
  };
}
