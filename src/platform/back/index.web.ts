/** Browsers have no back key of that kind: their back button moves through the history. */
export const onBackKey = (_listener: () => boolean) => () => {};

/**
 * Over an overlay, or a step inside a page, the back key of Android phones is a wish to close it, in browsers that know
 * how to tell.
 */
export function onBackOver(close: () => void) {
  if (!('CloseWatcher' in window)) return () => {};
  let watcher: CloseWatcher;
  function watch() {
    watcher = new CloseWatcher();
    watcher.onclose = () => {
      close();
      watch(); // the overlay may have asked a question and stayed
    };
  }
  const keepEscape = (event: KeyboardEvent) => event.key === 'Escape' && event.preventDefault(); // has its own meaning
  watch();
  document.addEventListener('keydown', keepEscape, true); // text fields keep their keys to themselves
  return () => {
    watcher.destroy();
    document.removeEventListener('keydown', keepEscape, true);
  };
}

/** A step inside a page has an entry of its own in the history, for the browser's back button. A reload finds it there. */
const STEP = '#step';
const isOnStep = () => window.location.hash === STEP;

export function markStep(hasOneBefore: boolean) {
  if (hasOneBefore && !isOnStep()) window.history.pushState(window.history.state, '', STEP);
  if (!hasOneBefore && isOnStep()) window.history.back();
}

export function onBackFromStep(goBack: () => void) {
  const onMove = () => isOnStep() || goBack();
  window.addEventListener('popstate', onMove);
  return () => window.removeEventListener('popstate', onMove);
}

/** A page can't close itself. */
export const leaveApp = () => {};
