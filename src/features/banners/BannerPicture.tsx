import type { Attachment } from '@contract/files';
import { CustomImage } from '@/components/pictures/CustomImage';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';

const USUAL_SHAPE = 2.4;

interface BannerPictureProps {
  image: Attachment;
  width?: number | '100%';
  /** Its words, which are read aloud. "" where there are none. */
  alt?: string;
}

/** Takes its room before it is loaded, and leaves it when it can't be. */
export const BannerPicture = ({ image, width = '100%', alt = image.name }: BannerPictureProps) => (
  <CustomImage
    image={thumbnailUrl(image, ThumbnailTypeEnum.LARGE)}
    alt={alt}
    width={width}
    ratio={image.width && image.height ? image.width / image.height : USUAL_SHAPE}
    fallback={null}
  />
);
