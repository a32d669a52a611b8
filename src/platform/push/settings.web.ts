const answer = () => globalThis.Notification?.permission;

export const arePushesAllowed = async () => answer() === 'granted';

/** Not without HTTPS, nor on an iPhone before the page is on the home screen. */
export const canShowPushes = () => !!globalThis.Notification;

/** No page may open the settings of its browser. It may ask until the user has answered. */
export async function openAppSettings() {
  if (answer() !== 'default') return false;
  await Notification.requestPermission();
  return true;
}
