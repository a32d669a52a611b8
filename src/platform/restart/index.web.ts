import { followPages } from '../history';

/** A step back in the history, as for the dialog that has just closed, would keep the page from loading anew. */
export function restartApp() {
  followPages();
  window.location.reload();
}
