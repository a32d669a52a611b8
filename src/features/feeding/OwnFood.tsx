import { MAX_FOOD_NAME } from '@contract/rules/foods';
import type { Id } from '@contract/types';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomTextInputModal } from '@/components/entries/CustomTextInputModal';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { useDraftId } from '@/foundation/useDraftId';
import { addCustomSolidFood } from './calls';

interface OwnFoodProps {
  visible: boolean;
  onClose: () => void;
  /** What was searched for. */
  name: string;
  /** Where it will be found. */
  kind: Id;
  onAdded: (name: string) => void;
}

/** Adds a food that the list doesn't have. A name that was refused stays, to be changed or sent again. */
export function OwnFood({ visible, onClose, name, kind, onAdded }: OwnFoodProps) {
  const [add, adding] = useCall(addCustomSolidFood, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();
  const draftId = useDraftId(name);
  async function save(name: string) {
    const outcome = await add({ data: { name, solidFoodTypeId: kind, draftId } });
    if (outcome.ok) onAdded(name);
    else showRefusal(outcome, () => save(name));
  }
  return (
    <CustomTextInputModal
      visible={visible}
      onClose={onClose}
      title={localize('label.addCustomFood')}
      placeholder={localize('label.enterName')}
      value={name}
      maxLength={MAX_FOOD_NAME}
      loader={adding}
      onSave={save}
    >
      {dialog}
    </CustomTextInputModal>
  );
}
