import { WebView } from 'react-native-webview';
import type { WebPageProps } from './types';

/** A web address, or HTML that can do nothing but be read. */
export const WebPage = ({ uri, html, onLoad }: WebPageProps) => (
  <WebView
    source={html ? { html } : { uri: uri ?? 'about:blank' }}
    javaScriptEnabled={!html}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => /^(https?|about|data):/i.test(url)}
    showsVerticalScrollIndicator={false}
    onLoadEnd={onLoad}
  />
);
