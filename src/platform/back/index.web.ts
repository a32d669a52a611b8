/** Browsers have no back key of that kind: their back button moves through the history, Escape closes overlays. */
export const onBackKey = (_listener: () => boolean) => () => {};
