import { onDemand } from '@/components/onDemand';

export const screens = {
  CommonWebView: onDemand(() => import('./CommonWebViewScreen')),
};
