import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { pictureAddress, urlToBase64 } from '@/foundation/files';
import { RfH, RfW, SCREEN_HEIGHT, SCREEN_WIDTH } from '@/foundation/theme';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { shareAppMessage } from '../shareAppMessage';
import { ResultCard } from './ResultCard';
import { CloseButton } from './Sheet';

interface ImageWithCTAModalProps {
  imageUrl?: string;
  isModalVisible: boolean;
  onRequestClose?: () => void;
  isShowCrossIcon?: boolean;
  /** The first button shares the picture. */
  isShareOption?: boolean;
  primaryButtonTitle?: string;
  primaryButtonIcon?: ImageValue;
  primaryButtonOnPress?: () => void;
  isShowSecondaryButton?: boolean;
  secondaryButtonTitle?: string;
  secondaryButtonIcon?: ImageValue;
  secondaryButtonOnPress?: () => void;
}

const sharePicture = (address: string) =>
  urlToBase64(address)
    .then((data) => shareAppMessage({ url: pictureAddress(data) }))
    .catch(() => {}); // an unreadable picture is not shared

const icon = (image: ImageValue) => !!image && <CustomImage image={image} width={24} />;

/** One large picture and what to do about it. */
export const ImageWithCTAModal = ({
  imageUrl = '',
  isModalVisible,
  onRequestClose,
  isShowCrossIcon = false,
  isShareOption = false,
  primaryButtonTitle,
  primaryButtonIcon,
  primaryButtonOnPress,
  isShowSecondaryButton = false,
  secondaryButtonTitle,
  secondaryButtonIcon,
  secondaryButtonOnPress,
}: ImageWithCTAModalProps) => (
  <ResultCard
    visible={isModalVisible}
    onClose={onRequestClose}
    closes={{ inside: true }}
    label={primaryButtonTitle}
    extra={
      <>
        <CustomImage
          image={imageUrl}
          placeholder={images.noImage}
          width={SCREEN_WIDTH - RfW(76)}
          height={SCREEN_HEIGHT * 0.56}
          spinner
        />
        {isShowCrossIcon && (
          <View style={styles.cross}>
            <CloseButton onPress={onRequestClose} />
          </View>
        )}
      </>
    }
    buttons={[
      !!primaryButtonTitle && {
        title: primaryButtonTitle,
        left: icon(primaryButtonIcon),
        onPress: isShareOption ? () => sharePicture(imageUrl) : primaryButtonOnPress,
      },
      isShowSecondaryButton &&
        !!secondaryButtonTitle && {
          title: secondaryButtonTitle,
          left: icon(secondaryButtonIcon),
          onPress: secondaryButtonOnPress,
        },
    ]}
  />
);

const styles = StyleSheet.create({ cross: { position: 'absolute', top: RfH(14), right: 0 } });
