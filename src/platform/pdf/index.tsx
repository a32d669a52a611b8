import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import type { PdfProps } from './types';

/** An iPhone shows a PDF by itself; Android needs the page that browsers use too. */
export const Pdf = ({ uri, viewer, onEnd }: PdfProps) =>
  Platform.OS === 'ios' ? (
    <WebView source={{ uri }} onLoad={() => onEnd(true)} onError={() => onEnd(false)} />
  ) : (
    <WebView
      source={{ uri: `${viewer}#${encodeURIComponent(uri)}` }}
      onMessage={({ nativeEvent }) => onEnd(nativeEvent.data === 'shown')}
      onError={() => onEnd(false)}
      setBuiltInZoomControls
      setDisplayZoomControls={false}
    />
  );
