/** Tells at once and at every change whether the browser is online; returns how to stop. */
export function watchNetwork(onChange: (connected: boolean) => void) {
  const tell = () => onChange(navigator.onLine);
  tell();
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}

export const isConnected = async () => navigator.onLine;
