const SYMBOLS = 'abcdef0123456789';

/** A local name, not a standard UUID: 35 characters. */
export const uuid = () =>
  'xxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx'.replace(/x/g, () => SYMBOLS.charAt(Math.random() * SYMBOLS.length));
