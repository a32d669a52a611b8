export interface ShareRequest {
  title?: string;
  message?: string;
  /** A picture or document: a data address ("data:image/png;base64,…") or a local file. */
  url?: string;
  /** Under which a browser hands the file on; a local file has its own. */
  fileName?: string;
  /** A browser shares only right after a press, and a large file takes longer to fetch: tells whether there was another. */
  pressAgain?: () => Promise<boolean>;
}

/** "copied": there was no share sheet, the message lies in the clipboard or the file among the downloads. */
export type ShareOutcome = 'shared' | 'copied' | 'dismissed';
