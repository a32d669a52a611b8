import { OnSelectModal, type OnSelectModalProps } from '../choices/OnSelectModal';
import { FoodItemModal } from '../entries/FoodItemModal';

interface WrapperModalProps extends OnSelectModalProps {
  /** Otherwise the sheet of sample foods. */
  showOnTimeListSelect?: boolean;
}

export const WrapperModal = ({ showOnTimeListSelect = false, ...sheet }: WrapperModalProps) =>
  showOnTimeListSelect ? (
    <OnSelectModal {...sheet} />
  ) : (
    <FoodItemModal modalVisible={sheet.modalVisible} closeModal={sheet.closeModal} />
  );
