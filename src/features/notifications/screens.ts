import { onDemand } from '@/components/onDemand';

export const screens = {
  Notification_list: onDemand(() => import('./NotificationScreen')),
  Notification_settings: onDemand(() => import('./NotificationSettingsScreen')),
};
