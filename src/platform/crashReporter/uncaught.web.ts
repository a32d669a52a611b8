type OnError = (error: unknown) => void;

export function watchErrors(onError: OnError) {
  window.addEventListener('error', ({ error }) => onError(error));
  window.addEventListener('unhandledrejection', ({ reason }) => onError(reason));
}
