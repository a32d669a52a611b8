import { useState } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import type { PdfProps } from './types';

/** An iPhone shows a PDF by itself; Android needs the page that browsers use too. */
export function Pdf({ uri, viewer, onEnd }: PdfProps) {
  const [first] = useState(uri); // it has the whole file from there
  return Platform.OS === 'ios' ? (
    <WebView source={{ uri: first }} onLoad={() => onEnd(true)} onError={() => onEnd(false)} />
  ) : (
    <WebView
      source={{ uri: `${viewer}#${encodeURIComponent(uri)}` }}
      onMessage={({ nativeEvent }) => onEnd(nativeEvent.data === 'shown')}
      onError={() => onEnd(false)}
      setBuiltInZoomControls
      setDisplayZoomControls={false}
    />
  );
}
