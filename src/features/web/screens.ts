import { lazy } from 'react';

export const screens = {
  CommonWebView: lazy(() => import('./CommonWebViewScreen')),
};
