import { images } from '@/assets/images';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { CustomImage } from '@/components/pictures/CustomImage';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';

interface WelcomeDialogProps {
  isWelcomeModalVisible: boolean;
  onRequestClose?: () => void;
}

/** Everything is set up: the first record may come. */
export const WelcomeDialog = ({ isWelcomeModalVisible, onRequestClose }: WelcomeDialogProps) => (
  <ResultCard
    visible={isWelcomeModalVisible}
    onClose={onRequestClose}
    party
    title={localize('dashBoard.welcomeToTheWrenfold')}
    text={localize('dashBoard.startTrackingAllYourBabyActivities')}
    extra={<CustomImage image={images.welcome_img_new} width={RfW(260)} height={RfH(220)} />}
    buttons={[{ title: localize('auth.startTrackingNow'), onPress: onRequestClose }]}
  />
);
