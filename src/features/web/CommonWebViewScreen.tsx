import { useState } from 'react';
import { View } from 'react-native';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { RfH } from '@/foundation/theme';
import { WebPage } from '@/platform/webPage';

const isWebAddress = (uri = '') => /^https?:\/\//i.test(uri);

/** Shows a web page, or HTML that came with a message, inside the app. */
export default function CommonWebViewScreen() {
  const { title = '', uri, html } = useParams<'CommonWebView'>();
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
