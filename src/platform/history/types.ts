/** How the app and the browser's history hear of each other. */
export interface Pages {
  /**
   * The page in front, and how deep it lies: its place in the stack, among the tabs, in the stack of a tab. Nothing while
   * the app doesn't know yet where it begins.
   */
  inFront: () => { address: string; depth: readonly number[] } | undefined;
  /** Goes so many steps, to the page of that address. False where the app stays as it is. */
  go: (steps: number, address: string) => boolean;
}
