import { useEffect } from 'react';
import { Platform } from 'react-native';
import { restartApp } from '@/platform/restart';

let hasBegun = false;

/**
 * Android closes the app's window and opens another one after a new letter size, a new language or the like, while all in
 * memory lives on. The new one opens neither camera nor photos until the app begins anew.
 */
export function useNewWindow() {
  useEffect(() => {
    if (hasBegun && Platform.OS === 'android') restartApp();
    hasBegun = true;
  }, []);
}
