import type { Baby } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { CustomProfileSelect } from '@/components/photos/CustomProfileSelect';
import { Icon } from '@/components/pictures/Icon';
import type { FileRecord } from '@/foundation/app/calls';
import { CONFIG } from '@/foundation/config';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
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
    <View>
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
      {!disable && (
        <View pointerEvents="none" style={styles.badge}>
          <Icon name="camera" size={16} color={colors.white} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.primary,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
