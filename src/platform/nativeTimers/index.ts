import type { Id, Iso } from '@contract/types';
import { NativeModules } from 'react-native';

// The app's own native parts. Each exists on its own platform only, so callers write `ActivityTracker?.endActivity(…)`.

interface BabyInfo {
  name: string;
  image: string | null;
  id?: Id;
}

/** Live activities on the lock screen of iOS. */
export const ActivityTracker:
  | undefined
  | {
      /** For a sleep both sides start at 0 and don't run. */
      startActivity: (
        start: Iso,
        activityType: string,
        leftStart: Iso | 0,
        rightStart: Iso | 0,
        isLeftRunning: boolean,
        isRightRunning: boolean,
        baby?: BabyInfo,
      ) => void;
      endActivity: (activityType: string, babyId: Id) => void;
      endAllActivities: () => void;
    } = NativeModules.ActivityTracker;

/** The lasting notification of a running timer on Android. */
export const CustomNotification:
  | undefined
  | {
      showNotification: (
        babyId: Id,
        activityType: string,
        firstName: string,
        start: Iso,
        isLeftRunning: boolean,
        isRightRunning: boolean,
        leftStart: Iso,
        rightStart: Iso,
      ) => void;
      stopNotificationTimer: (babyId: Id, activityType: string) => void;
      isNotificationRunning: (babyId: Id, activityType: string) => Promise<boolean>;
      clearAllNotifications: () => void;
    } = NativeModules.CustomNotification;

export const WidgetBridge: undefined | { reloadAllWidgets: () => void } = NativeModules.WidgetBridge;

/** What Android's native side leaves for the app. */
export const SharedPreferences:
  | undefined
  | {
      getItem: (key: string) => Promise<string | null>;
      removeItem: (key: string) => Promise<void>;
    } = NativeModules.SharedPreferences;
