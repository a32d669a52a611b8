export function watchChanges(key: string, onChange: (isRemoved: boolean) => void) {
  const tell = (change: StorageEvent) => {
    if (change.key?.endsWith(key)) onChange(change.newValue === null);
  };
  window.addEventListener('storage', tell);
  return () => window.removeEventListener('storage', tell);
}

export const watchRemoval = (key: string, onRemoved: () => void) =>
  watchChanges(key, (isRemoved) => isRemoved && onRemoved());
