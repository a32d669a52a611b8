import type { HealthDocument } from '@contract/documents';
import { StyleSheet, View } from 'react-native';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useInFront, useParams } from '@/components/navigation';
import { Icon } from '@/components/pictures/Icon';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Loading } from '@/components/waiting/Loading';
import { CustomText, type } from '@/components/words/CustomText';
import { formatDate } from '@/foundation/dates';
import { formatSize } from '@/foundation/files';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { getDocument } from './calls';
import { FileView } from './FileView';
import { useDocumentActions } from './useDocumentActions';

/** Before the addresses of its file end. */
const REFRESH = 10 * 60_000;

/** A document, as large as the screen. */
export default function DocumentDetail() {
  const { documentId, viewOnlyMode, data: file } = useParams<'DocumentDetail'>();
  const { data, hasFailed, isGone, reload } = useQuery(getDocument, documentId ? { documentId } : undefined);
  useInFront(() => {
    const timer = setInterval(reload, REFRESH);
    return () => clearInterval(timer);
  });
  if (file) {
    return (
      <Screen scrolls={false} header={<CustomHeader titleText={file.title} />}>
        <FileView attachment={file.attachment} title={file.title} />
      </Screen>
    );
  }
  if (data && !isGone) return <Document key={data.id} document={data} hasMenu={!viewOnlyMode} />;
  return (
    <Screen scrolls={false} header={<CustomHeader titleText="" />}>
      {hasFailed || !documentId ? <LoadFailed isGone={isGone || !documentId} onRetry={reload} /> : <Loading />}
    </Screen>
  );
}

function Document({ document, hasMenu }: { document: HealthDocument; hasMenu: boolean }) {
  const { title, isPrivate, createdDate, attachment } = document;
  const { options, isBusy, dialog } = useDocumentActions(document);
  const date = localize('document.uploadedOn', { uploadDate: formatDate(createdDate) });
  return (
    <Screen
      scrolls={false}
      header={<CustomHeader titleText={title} dataForMoreOption={hasMenu ? options : undefined} />}
    >
      <View style={styles.facts}>
        <CustomText {...type.quiet}>{`${date} · ${formatSize(attachment.size)}`}</CustomText>
        {isPrivate && (
          <View style={styles.fact}>
            <Icon name="lock" size={16} color={tones.quiet} />
            <CustomText {...type.quiet}>{localize('document.onlyYou')}</CustomText>
          </View>
        )}
      </View>
      <FileView attachment={attachment} title={title} />
      <InPlaceLoader isLoading={isBusy} />
      {dialog}
    </Screen>
  );
}

const styles = StyleSheet.create({
  facts: { alignItems: 'center', gap: 2, paddingHorizontal: RfW(16), paddingBottom: RfH(10) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: RfW(6) },
});
