import type { Baby } from '@contract/babies';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';

interface DobRefusalProps {
  show: boolean;
  /** The date that was asked for. */
  dob?: Date | string;
  /** Whose date it is; the current baby's unless told. */
  babyDetails?: Pick<Baby, 'id' | 'firstName' | 'dob'>;
  onClose: () => void;
}

/** A date of birth may move by a day; for more, the support has to look at it. */
export const DobRefusal = ({ show, dob, babyDetails, onClose }: DobRefusalProps) => (
  <ResultCard
    visible={show}
    onClose={onClose}
    badge="info"
    title={localize('common.cannotUpdateDOBConnectSupport')}
    buttons={[
      {
        title: localize('common.contactCustomerSupport'),
        onPress() {
          onClose();
          navigate('RaiseRequest', {
            title: localize('common.requestToUpdateDob'),
            changeDob: dob,
            babyDetails,
          });
        },
      },
      { title: localize('common.cancel'), onPress: onClose, look: 'outline' },
    ]}
  />
);
