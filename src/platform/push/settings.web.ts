const answer = () => globalThis.Notification?.permission;

export const arePushesAllowed = async () => answer() === 'granted';

/** No page may open the settings of its browser. It may ask until the user has answered. */
export async function openAppSettings() {
  if (answer() !== 'default') return false;
  await Notification.requestPermission();
  return true;
}
