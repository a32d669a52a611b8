/** Only a browser has an address bar. */
export const pageAddress = () => '';
export const tabStorage: Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'> = {
  getItem: () => null,
  setItem: () => {},
  removeItem: () => {},
  clear: () => {},
};
export const forgetPagesAbout = (_id: string) => {};
