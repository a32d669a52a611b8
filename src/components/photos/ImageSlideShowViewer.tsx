import type { Upload } from '@contract/types';
import { useState } from 'react';
import { images } from '@/assets/images';
import { CONFIG } from '@/foundation/config';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { fetchAndConvertImagesAndVideoToBase64, pictureAddress, thumbnailUrl } from '@/foundation/files';
import { share } from '@/platform/share';
import { mediaInfo } from './mediaInfo';
import { VideoPlayerModalVisible } from './VideoPlayerModalVisible';
import { Viewer } from './Viewer';

type Media = Partial<Upload>;

interface SlideShowProps {
  modalVisible?: boolean;
  backButtonHandler?: () => void;
  dataImageUrls?: Media[];
  /** The page that opens first. */
  activeSlider?: number;
  /** Base64 of a picture for records without any file. */
  data?: string;
  isShowShare?: boolean;
  showMediaInfo?: boolean;
  /** The record that the media belong to: its day stands in the line at the foot. */
  itemDetail?: { startDate?: string | Date | null } | null;
  /** Not shown. */
  headerText?: string;
}

const isVideo = (media: Media) => Boolean(media.type?.includes('video/'));

/** Stored photos and videos full screen, one a page. */
export function ImageSlideShowViewer({
  modalVisible = false,
  backButtonHandler,
  dataImageUrls = [],
  activeSlider = 0,
  data = '',
  isShowShare = true,
  showMediaInfo = true,
  itemDetail,
}: SlideShowProps) {
  const [video, setVideo] = useState('');

  const pages = dataImageUrls.map((media) => {
    const still = thumbnailUrl(media, isVideo(media) ? ThumbnailTypeEnum.LARGE : undefined);
    return {
      image: still ?? (data ? pictureAddress(data) : images.noImage),
      info: showMediaInfo ? mediaInfo(itemDetail?.startDate, media.size) : undefined,
      onPlay: isVideo(media) ? () => setVideo(`${CONFIG.BASE_IMAGE_URL}/${media.original}`) : undefined,
    };
  });

  async function sharePage(page: number) {
    try {
      const [url] = await fetchAndConvertImagesAndVideoToBase64([dataImageUrls[page] as Upload]);
      await share({ url });
    } catch {
      // the photo stays on the screen, and its button within reach
    }
  }

  return (
    <Viewer
      visible={modalVisible}
      onClose={backButtonHandler}
      pages={pages}
      start={activeSlider}
      onShare={isShowShare ? sharePage : undefined}
    >
      {!!video && (
        <VideoPlayerModalVisible isVisible documentInfo={{ url: video }} onRequestClose={() => setVideo('')} />
      )}
    </Viewer>
  );
}
