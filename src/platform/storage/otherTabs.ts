/** Calls back when another tab of the browser removes the value. A phone runs the app once. */
export const watchRemoval = (_key: string, _onRemoved: () => void) => () => {};
