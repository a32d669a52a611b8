import type { Attachment } from '@contract/files';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { CONFIG } from '@/foundation/config';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { openExternalUrl, thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';

/** The photo or paper that came with a message. */
export function Attached({ file }: { file?: Attachment }) {
  const [isOpen, setOpen] = useState(false);
  if (!file) return null;
  if (file.type === 'application/pdf') {
    return (
      <Touch onPress={() => openExternalUrl(`${CONFIG.BASE_IMAGE_URL}/${file.original}`)} style={styles.paper}>
        <CustomImage image={images.PDF} width={32} />
        <CustomText {...type.link} style={styles.name}>
          {file.name || localize('helpCenter.openPdf')}
        </CustomText>
      </Touch>
    );
  }
  return (
    <>
      <Touch onPress={() => setOpen(true)} label={localize('helpCenter.openPhoto')} style={styles.photo}>
        <CustomImage
          image={thumbnailUrl(file, ThumbnailTypeEnum.LARGE)}
          placeholder={images.noImage}
          width="100%"
          height={HEIGHT}
          fit="cover"
        />
      </Touch>
      <ImageViewer visible={isOpen} onClose={() => setOpen(false)} media={[file]} date={file.createdDate} />
    </>
  );
}

const HEIGHT = RfH(150);

const styles = StyleSheet.create({
  photo: { borderRadius: RfH(12), overflow: 'hidden', backgroundColor: tones.tint },
  paper: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(12),
    minHeight: 56,
    paddingHorizontal: RfW(12),
    borderRadius: RfH(12),
    backgroundColor: tones.tint,
  },
  name: { flex: 1 },
});
