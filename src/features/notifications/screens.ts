import { screen } from '@/components/screen';

export const screens = {
  Notification_list: screen(() => import('./NotificationScreen')),
  Notification_settings: screen(() => import('./NotificationSettingsScreen')),
};
