import type { Attachment } from '@contract/files';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { CustomImage } from '@/components/pictures/CustomImage';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { CustomText, type } from '@/components/words/CustomText';
import { CONFIG } from '@/foundation/config';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { downloadFile, thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { Pdf } from '@/platform/pdf';
import { isImage } from './DocumentCard';
import { tellMissing } from './useDocumentActions';

/** The page that draws a PDF. */
export const PDF_VIEWER = `${CONFIG.BASE_WEB_URL}/pdf/`;

interface FileViewProps {
  attachment: Attachment;
  title: string;
}

/** A photo that a press enlarges, or the pages of a PDF. */
export const FileView = ({ attachment, title }: FileViewProps) =>
  isImage(attachment) ? (
    <Photo attachment={attachment} title={title} />
  ) : (
    <Pages attachment={attachment} title={title} />
  );

/** Bytes that a phone loads while somebody waits. */
const LIGHT = 4_000_000;

function Photo({ attachment, title }: FileViewProps) {
  const [isOpen, setOpen] = useState(false);
  const { width = 1, height = 1, size, type: format } = attachment;
  // The small print can be read in the whole picture alone. Few browsers know what iPhones take.
  const enlarged = size < LIGHT && format !== 'image/heic' ? undefined : ThumbnailTypeEnum.XLARGE;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.photo}>
      <Touch onPress={() => setOpen(true)} label={title}>
        <CustomImage
          image={thumbnailUrl(attachment, ThumbnailTypeEnum.LARGE)}
          width="100%"
          ratio={width / height}
          spinner
          style={styles.frame}
        />
      </Touch>
      <ImageViewer
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={title}
        media={[{ url: thumbnailUrl(attachment, enlarged) }]}
      />
    </ScrollView>
  );
}

function Pages({ attachment, title }: FileViewProps) {
  const uri = thumbnailUrl(attachment)!;
  const [isShown, setShown] = useState<boolean>();
  if (isShown === false) {
    return (
      <View style={styles.failed}>
        <CustomText {...type.quiet} role="alert">
          {localize('document.pdfisNotValid')}
        </CustomText>
        <RoundedButton
          look="outline"
          title={localize('document.open')}
          onPress={() => downloadFile(uri, title, 'pdf').catch(tellMissing)}
        />
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      <Pdf uri={uri} title={title} viewer={PDF_VIEWER} onEnd={setShown} />
      <InPlaceLoader isLoading={isShown === undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  photo: { paddingHorizontal: RfW(16), paddingBottom: RfH(24) },
  frame: { borderRadius: RfH(16), backgroundColor: tones.tint },
  failed: { alignItems: 'center', gap: RfH(12), padding: RfW(24) },
});
