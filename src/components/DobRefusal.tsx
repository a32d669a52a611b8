import { images } from '@/assets/images';
import { navigate } from '@/foundation/navigation';
import { ROUTE_NAMES } from '@/foundation/routes';
import { localize } from '@/foundation/texts';
import { ActivityCommonSuccessModal } from './ActivityCommonSuccessModal';

interface DobRefusalProps {
  show: boolean;
  /** The date that was asked for. */
  dob?: Date | string;
  onClose: () => void;
}

/** A date of birth may move by a day; for more, the support has to look at it. */
export const DobRefusal = ({ show, dob, onClose }: DobRefusalProps) => (
  <ActivityCommonSuccessModal
    show={show}
    onClose={onClose}
    lottiefile={null}
    defaultSuccessIcon={images.alert_info}
    title={localize('common.cannotUpdateDOBConnectSupport')}
    buttonTitle={localize('common.cancel')}
    onPress={onClose}
    showSecondBottomButton
    buttonTitleSecond={localize('common.contactCustomerSupport')}
    onPressSecondButton={() => {
      onClose();
      navigate(ROUTE_NAMES.RAISEREQUEST, {
        title: localize('common.requestToUpdateDob'),
        content: localize('common.dobContent'),
        changeDob: dob,
      });
    }}
  />
);
