import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { RfH } from '@/foundation/theme';
import { WebPage } from '@/platform/webPage';

interface Params {
  title?: string;
  uri?: string;
  html?: string;
}

const isWebAddress = (uri = '') => /^https?:\/\//i.test(uri);

/** Shows a web page, or HTML that came with a message, inside the app. */
export default function CommonWebViewScreen() {
  const { title = '', uri, html } = (useRoute().params ?? {}) as Params;
  const source = html ? { html } : isWebAddress(uri) ? { uri } : undefined;
  const [isLoading, setLoading] = useState(!!source);
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={title.trim()} />}>
      <View style={{ flex: 1, marginTop: RfH(8) }}>
        {source && <WebPage {...source} title={title} onLoad={() => setLoading(false)} />}
        <InPlaceLoader isLoading={isLoading} />
      </View>
    </Screen>
  );
}
