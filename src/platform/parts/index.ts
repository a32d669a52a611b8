/** On a phone the app is installed whole. */
export const loadPartsPatiently = () => {};
export const arePartsLost = () => false;
