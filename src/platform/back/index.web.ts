import { holdBack } from '../history';

/** Browsers have no back key of that kind: their back button moves through the history. */
export const onBackKey = (_listener: () => boolean) => () => {};

/**
 * Over an overlay, or a step inside a page, the back key of Android phones is a wish to close it, in browsers that know
 * how to tell.
 */
export function onBackOver(close: () => void) {
  const letGo = holdBack(close);
  if (!('CloseWatcher' in window)) return letGo;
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
    letGo();
    watcher.destroy();
    document.removeEventListener('keydown', keepEscape, true);
  };
}

/** A page can't close itself. */
export const leaveApp = () => {};
