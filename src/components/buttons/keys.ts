import { Platform } from 'react-native';

/** What keys do on the element that has the focus, where there is a keyboard: `{...onKeys({ ArrowUp: … })}`. */
export function onKeys(actions: Record<string, (() => void) | undefined>): object {
  if (Platform.OS !== 'web') return {};
  return {
    onKeyDown(event: KeyboardEvent) {
      const action = actions[event.key];
      if (!action) return;
      event.preventDefault();
      action();
    },
  };
}
