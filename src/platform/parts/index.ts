/** On a phone the app is installed whole. */
export const loadPartsPatiently = () => {};
