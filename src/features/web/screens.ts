import { screen } from '@/components/screen';

interface Page {
  title: string;
  uri?: string;
  /** Shown in place of `uri`. */
  html?: string;
}

export const screens = {
  CommonWebView: screen<Page>(() => import('./CommonWebViewScreen')),
};
