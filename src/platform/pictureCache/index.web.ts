/** No page can empty the browser's cache: the server asks for it in its answer to the sign-out. */
export const emptyPictureCache = () => {};
