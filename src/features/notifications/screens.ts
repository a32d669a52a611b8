import { lazy } from 'react';

export const screens = {
  Notification_list: lazy(() => import('./NotificationScreen')),
  Notification_settings: lazy(() => import('./NotificationSettingsScreen')),
};
