import type { Upload } from '@contract/types';
import { pictureAddress } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { mediaInfo } from './mediaInfo';
import { Viewer } from './Viewer';

interface ImageViewerProps {
  modalVisible?: boolean;
  backButtonHandler?: () => void;
  /** Base64 without a prefix. */
  data?: string;
  dataImageUrl?: string;
  imageInfo?: Partial<Upload> | null;
  imageUploadDate?: string | null;
  showMediaInfo?: boolean;
  /** The title is always the same. */
  headerText?: string;
}

/** One attached picture. */
export function ImageViewer({
  modalVisible = false,
  backButtonHandler,
  data = '',
  dataImageUrl = '',
  imageInfo,
  imageUploadDate,
  showMediaInfo = true,
}: ImageViewerProps) {
  const hasInfo = showMediaInfo && Object.keys(imageInfo ?? {}).length > 0;
  const info = hasInfo ? mediaInfo(imageUploadDate, imageInfo?.size) : undefined;
  const pages = [
    ...(data ? [{ image: pictureAddress(data) }] : []),
    ...(dataImageUrl ? [{ image: dataImageUrl, info }] : []),
  ];
  return (
    <Viewer
      visible={modalVisible}
      onClose={backButtonHandler}
      title={localize('document.attachment')}
      pages={pages}
      springsBack
    />
  );
}
