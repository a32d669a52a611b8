import { report } from '@/platform/collector';

type Params = Record<string, unknown>;

const address = process.env.EXPO_PUBLIC_ANALYTICS_URL;

export const analyticsService = {
  logEvent: (name: string, params: Params) => report(address, { event: name, params }),
  logScreenView: (params: { screen_name: string; screen_class: string }) =>
    report(address, { event: 'screen_view', params }),
};

const attributionAddress = process.env.EXPO_PUBLIC_ATTRIBUTION_URL;
let attributionKey = '';

/** Tells which invitation or advertisement brought the family here. */
export const attributionService = {
  start(key: string) {
    attributionKey = key;
  },
  logEvent: (name: string, params: Params) =>
    report(attributionKey ? attributionAddress : undefined, { key: attributionKey, event: name, params }),
};
