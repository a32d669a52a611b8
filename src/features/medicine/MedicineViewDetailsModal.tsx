import type { Baby } from '@contract/babies';
import type { Plan } from '@contract/medicines';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { isUserEditDeleteActivity } from '@/foundation/activity';
import { userSelector } from '@/foundation/app/selectors';
import { askToDelete } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { deleteAMedicine, getMedicationDetails } from './calls';
import { PlanView } from './PlanView';

interface MedicineViewDetailsModalProps {
  modalVisible: boolean;
  closeModal: () => void;
  /** As the opener knows it; the newest state follows. */
  plan: Plan;
  babyDetails: Baby;
  /** Called once the plan is deleted. */
  deleteSuccessResponse?: () => void;
}

/** One plan, with the ways to change and to end it. */
export function MedicineViewDetailsModal({
  modalVisible,
  closeModal,
  plan: known,
  babyDetails,
  deleteSuccessResponse,
}: MedicineViewDetailsModalProps) {
  const user = useSelector(userSelector);
  const { data } = useQuery(getMedicationDetails, modalVisible ? { planId: known.id } : undefined);
  const [remove, isDeleting] = useCall(deleteAMedicine);
  const plan = data ?? known;
  const mayChange = plan.active && isUserEditDeleteActivity(babyDetails, user, plan);

  function edit() {
    closeModal();
    navigate('Medicine', { medicineData: { babyDetails, editMedicine: plan } });
  }
  async function end() {
    const answer = await remove({ planId: plan.id });
    if (!answer.ok) return;
    closeModal();
    showToast({ text1: localize('medicine.planEnded', { medicineName: plan.medicine.name }) });
    deleteSuccessResponse?.();
  }
  return (
    <Sheet
      visible={modalVisible}
      onClose={closeModal}
      title={plan.medicine.name}
      footer={
        mayChange && (
          <Footer style={styles.buttons}>
            <RoundedButton
              look="danger"
              title={localize('common.delete')}
              disabled={isDeleting}
              onPress={() => askToDelete(plan.medicine.name, end, localize('medicine.endPlanText'))}
              style={styles.button}
            />
            <RoundedButton title={localize('common.edit')} disabled={isDeleting} onPress={edit} style={styles.button} />
          </Footer>
        )
      }
    >
      <PlanView plan={plan} baby={babyDetails} onLeave={closeModal} />
      <InPlaceLoader isLoading={isDeleting} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row' },
  button: { flex: 1 },
});
