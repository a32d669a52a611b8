import { localize } from '@/foundation/texts';
import { CustomTextInputModal } from '../entries/CustomTextInputModal';

interface SymptomsCustomModalProps {
  customModal?: boolean;
  setCustomModal?: (open: boolean) => void;
  /** The name alone in a list. */
  setSymptoms?: (names: string[]) => void;
  modalTitle?: string;
}

/** A name that isn't in the list. */
export const SymptomsCustomModal = ({
  customModal,
  setCustomModal,
  setSymptoms,
  modalTitle = 'label.postVaccinationSymptoms',
}: SymptomsCustomModalProps) => (
  <CustomTextInputModal
    modalVisible={customModal}
    modalTitle={modalTitle}
    closeModal={() => setCustomModal?.(false)}
    label={localize('label.symptomName')}
    placeholderText={localize('label.enterSymptomName')}
    errorText={localize('label.provideSymptomsName')}
    maxTextLength={100}
    rightButtonText={localize('common.done')}
    saveClicked={({ title }) => {
      setSymptoms?.([title]);
      setCustomModal?.(false);
    }}
  />
);
