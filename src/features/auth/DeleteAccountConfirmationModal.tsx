import { ResultCard } from '@/components/dialogs/ResultCard';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';

interface DeleteAccountConfirmationModalProps {
  isVisible?: boolean;
  onPressDeleteNow?: () => void;
  onPressContactTheWrenfold?: () => void;
  onClose?: () => void;
}

/** Asked before the owner proves who they are. */
export const DeleteAccountConfirmationModal = ({
  isVisible = false,
  onPressDeleteNow,
  onPressContactTheWrenfold,
  onClose,
}: DeleteAccountConfirmationModalProps) => (
  <ResultCard
    visible={isVisible}
    onClose={onClose}
    badge="warning"
    title={localize('user.areYourSureYouWantToDeleteYourAccount')}
    extra={
      <CustomText {...type.quiet} style={{ textAlign: 'center' }}>
        {localize('user.thisDecisionCannotBeReversed')}
        <CustomText {...type.quiet} color={tones.danger}>
          {localize('user.includingAllBabyProfile')}
        </CustomText>
        {localize('user.willBePermanentlyDeleted')}
      </CustomText>
    }
    buttons={[
      { title: localize('user.continueWithDelete'), look: 'danger', onPress: onPressDeleteNow },
      { title: localize('user.contactTheWrenfold'), onPress: onPressContactTheWrenfold },
      { title: localize('common.cancel'), onPress: onClose },
    ]}
  />
);
