import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { images } from '@/assets/images';
import { CustomProfileSelect } from '@/components/photos/CustomProfileSelect';
import type { FileRecord } from '@/foundation/app/calls';
import { CONFIG } from '@/foundation/config';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { babyPhoto } from './BabyPhoto';
import { useBabyPhoto } from './useBabyPhoto';

interface BabyProfileSelectProps {
  /** Whose photo it is; without one the picture waits with the caller until there is a record for it. */
  baby?: Baby;
  photo?: FileRecord;
  attchmentRespons?: (photo: FileRecord) => void;
  uploadRunning?: (isRunning: boolean) => void;
  size?: number;
  disable?: boolean;
}

/** The round photo of a baby; a tap shows it, or picks one. */
export function BabyProfileSelect({
  baby,
  photo,
  attchmentRespons,
  uploadRunning,
  size = 100,
  disable,
}: BabyProfileSelectProps) {
  const storePhoto = useBabyPhoto();
  const [isStoring, setStoring] = useState(false);
  const waiting = photo && `${CONFIG.BASE_UPLOAD_URL}${photo.filename}`;
  const shown = (thumbnail: string) => waiting ?? (baby && babyPhoto(baby, thumbnail));

  function report(isRunning: boolean) {
    setStoring(isRunning);
    uploadRunning?.(isRunning);
  }
  async function take(picked: FileRecord) {
    if (!baby) return attchmentRespons?.(picked);
    report(true);
    await storePhoto(baby.id, picked);
    report(false);
  }
  return (
    <CustomProfileSelect
      photo={shown(ThumbnailTypeEnum.MEDIUM)}
      largePhoto={shown(ThumbnailTypeEnum.LARGE)}
      placeholder={images.babyDefaultIcon}
      size={size}
      title={localize('profile.babyProfilePhoto')}
      isLoading={isStoring}
      disabled={disable}
      onPhoto={take}
      uploadRunning={(isRunning) => uploadRunning?.(isRunning)}
    />
  );
}
