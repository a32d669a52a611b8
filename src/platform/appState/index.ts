import { AppState } from 'react-native';

/** Put away: its timers sleep until somebody comes back. */
export const isAway = () => AppState.currentState === 'background';

/** Tells when the app goes to the background and when it comes back. */
export function watchAppState(onChange: (isActive: boolean) => void) {
  let wasActive = AppState.currentState === 'active';
  const watch = AppState.addEventListener('change', (state) => {
    const isActive = state === 'active';
    if (state === 'inactive' || isActive === wasActive) return; // a glance at the task switcher
    wasActive = isActive;
    onChange(isActive);
  });
  return () => watch.remove();
}
