/** Browsers have no back key of that kind: their back button moves through the history, Escape closes overlays. */
export const onBackKey = (_listener: () => boolean) => () => {};

/** A page can't close itself. */
export const leaveApp = () => {};
