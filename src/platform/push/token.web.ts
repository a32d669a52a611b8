/** A browser has no token: it hears of messages through the server's event stream. */
export const pushToken = async () => '';
