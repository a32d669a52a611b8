type OnError = (error: unknown) => void;
declare const ErrorUtils: { setGlobalHandler: (onError: OnError) => void };

/** Errors that nobody caught are reported; the app goes on as well as it can. */
export const watchErrors = (onError: OnError) => {
  if (!__DEV__) ErrorUtils.setGlobalHandler(onError);
};
