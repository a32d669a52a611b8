/** A phone runs the app once. */
export const oneInBackground = (connect: () => () => void) => connect();
