import { DeviceEventEmitter, Linking } from 'react-native';
import { SharedPreferences } from '@/platform/widgetBridge';

const PENDING = 'pending_deep_link';
const textOf = (link: string | { url?: string }) => (typeof link === 'string' ? link : (link.url ?? ''));
let hasLaunchLink = true;

export const links = {
  /** Tells of every link that is opened, the one that started the app included. */
  watch(onLink: (link: string) => void) {
    const watches = [
      Linking.addEventListener('url', ({ url }) => onLink(url)),
      DeviceEventEmitter.addListener('DeepLinkEvent', (link) => onLink(textOf(link))),
    ];
    if (hasLaunchLink) Linking.getInitialURL().then((link) => link && onLink(link));
    hasLaunchLink = false;
    return () => {
      for (const watch of watches) watch.remove();
    };
  },
  /** The link that an Android widget left for the next start; asking takes it away. */
  async takePending(): Promise<string> {
    const link = (await SharedPreferences?.getItem(PENDING).catch(() => null)) || '';
    if (link) SharedPreferences?.removeItem(PENDING).catch(() => {});
    return link;
  },
};
