/** Call back when another tab of the browser changes or removes the value. A phone runs the app once. */
export const watchChanges = (_key: string, _onChange: (isRemoved: boolean) => void) => () => {};
export const watchRemoval = (_key: string, _onRemoved: () => void) => () => {};
