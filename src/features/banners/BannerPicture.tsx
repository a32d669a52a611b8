import type { Attachment } from '@contract/types';
import { Image } from 'expo-image';
import { useState } from 'react';
import type { DimensionValue } from 'react-native';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';

const USUAL_SHAPE = 2.4;

interface BannerPictureProps {
  image: Attachment;
  width?: DimensionValue;
}

/** Takes its room before it is loaded, and leaves it when it can't be. */
export function BannerPicture({ image, width = '100%' }: BannerPictureProps) {
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) return null;
  const aspectRatio = image.width && image.height ? image.width / image.height : USUAL_SHAPE;
  return (
    <Image
      source={{ uri: thumbnailUrl(image, ThumbnailTypeEnum.LARGE) }}
      accessibilityLabel={image.name}
      contentFit="contain"
      onError={() => setFailed(true)}
      style={{ width, aspectRatio }}
    />
  );
}
