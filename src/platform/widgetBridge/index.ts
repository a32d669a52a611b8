import { NativeModules } from 'react-native';

// Between the app and its widgets. Each exists on its own platform only: `WidgetBridge?.reloadAllWidgets()`.

export const WidgetBridge: undefined | { reloadAllWidgets: () => void } = NativeModules.WidgetBridge;

/** What Android's native side leaves for the app. */
export const SharedPreferences:
  | undefined
  | {
      getItem: (key: string) => Promise<string | null>;
      removeItem: (key: string) => Promise<void>;
    } = NativeModules.SharedPreferences;
