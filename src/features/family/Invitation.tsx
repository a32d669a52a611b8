import type { BabyAccess } from '@contract/access';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { userSelector } from '@/foundation/app/selectors';
import { APP_SHARE_LINK } from '@/foundation/config';
import { shareMessage } from '@/foundation/share';
import { localize } from '@/foundation/texts';

interface InvitationProps {
  visible: boolean;
  /** Who may join in. */
  access?: BabyAccess;
  babyName: string;
  onDone: () => void;
}

/** Access alone helps nobody who doesn't know of it. */
export function Invitation({ visible, access, babyName, onDone }: InvitationProps) {
  const { firstName: userName } = useSelector(userSelector);
  const { firstName: caregiverName = '', email: caregiverEmail = '' } = access?.user ?? {};
  const people = { caregiverName, babyName, caregiverEmail, userName };
  async function send() {
    await shareMessage({
      message: localize('onBoarding.pleaseJoinTheWrenfoldApp', { ...people, appShareLink: APP_SHARE_LINK }),
    });
    onDone();
  }
  return (
    <ResultCard
      visible={visible}
      onClose={onDone}
      image={images.sendInvite}
      title={localize('onBoarding.addedAsCaregiver', people)}
      text={localize('onBoarding.inviteCareGiverToInstallApp', people)}
      buttons={[
        { title: localize('onBoarding.shareInvite'), onPress: send },
        { title: localize('common.notnow'), onPress: onDone },
      ]}
    />
  );
}
