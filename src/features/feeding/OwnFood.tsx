import { MAX_FOOD_NAME } from '@contract/rules/foods';
import type { Id } from '@contract/types';
import { useMemo } from 'react';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomTextInputModal } from '@/components/entries/CustomTextInputModal';
import { newDraftId } from '@/foundation/drafts';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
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
  const draftId = useMemo(newDraftId, [name]); // another search is for another food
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
      value={name.slice(0, MAX_FOOD_NAME)}
      maxLength={MAX_FOOD_NAME}
      loader={adding}
      onSave={save}
    >
      {dialog}
    </CustomTextInputModal>
  );
}
