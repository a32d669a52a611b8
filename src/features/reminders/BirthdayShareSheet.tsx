import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ShareSheet } from '@/components/dialogs/ShareSheet';
import { UploadDocumentMultiple } from '@/components/photos/UploadDocumentMultiple';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { babyPhoto } from '@/features/babies/BabyPhoto';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { ageWords } from './words';

interface BirthdayShareSheetProps {
  visible: boolean;
  onClose: () => void;
  baby: Baby;
  /** A frame with a photo, which can be another than that of the profile. */
  hasPhoto: boolean;
}

/** The good news as a picture for friends and family. */
export function BirthdayShareSheet({ visible, onClose, baby, hasPhoto }: BirthdayShareSheetProps) {
  const [photo, setPhoto] = useState<string>();
  const [isPicking, setPicking] = useState(false);
  const { title, text } = ageWords(baby, new Date());
  const shown = photo ?? babyPhoto(baby, ThumbnailTypeEnum.MEDIUM);
  const action = hasPhoto && (
    <>
      <RoundedButton look="text" title={localize('reminders.changePhoto')} onPress={() => setPicking(true)} />
      <UploadDocumentMultiple
        cropping
        isVisible={isPicking}
        handleClose={() => setPicking(false)}
        handleUpload={([file]) => file && setPhoto(file.path)}
      />
    </>
  );
  return (
    <ShareSheet visible={visible} onClose={onClose} title={localize('reminders.share')} subject={title} action={action}>
      <View style={styles.card}>
        {hasPhoto ? (
          <View style={styles.frame}>
            <CustomImage
              image={shown ?? images.share_baby_default}
              width={SIDE}
              height={SIDE}
              fit={shown ? 'cover' : 'contain'}
            />
          </View>
        ) : (
          <CustomImage image={images.year_img} width={150} />
        )}
        <CustomText {...type.section} fontSize={23} color={colors.white} style={styles.middle}>
          {title}
        </CustomText>
        <CustomText {...type.body} fontSize={15} color={colors.white} style={styles.middle}>
          {text}
        </CustomText>
      </View>
    </ShareSheet>
  );
}

const SIDE = 200;

const styles = StyleSheet.create({
  // The same on every phone: what is sent has nothing to do with the screen it was sent from.
  card: { width: 328, alignItems: 'center', gap: 14, padding: 28, backgroundColor: colors.primary },
  frame: {
    padding: 10,
    paddingBottom: 28,
    backgroundColor: colors.white,
    borderRadius: 6,
    transform: [{ rotate: '-2deg' }],
  },
  middle: { textAlign: 'center' },
});
