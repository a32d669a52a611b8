export function watchRemoval(key: string, onRemoved: () => void) {
  const tell = (change: StorageEvent) => {
    if (change.newValue === null && change.key?.endsWith(key)) onRemoved();
  };
  window.addEventListener('storage', tell);
  return () => window.removeEventListener('storage', tell);
}
