import { MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { localize } from '@/foundation/texts';
import { sayExample } from './example';
import { slotTitle } from './MealCard';
import { mealPlanData } from './sample';

interface AddItemModalProps {
  visible: boolean;
  onClose: () => void;
}

/** Asks which meal something belongs to. */
export const AddItemModal = ({ visible, onClose }: AddItemModalProps) => (
  <MoreOptionCardWithIcon
    visible={visible}
    onClose={onClose}
    title={localize('dietPlan.selectMealToTrack')}
    options={mealPlanData.map((slot) => ({ title: slotTitle(slot), icon: 'plus', onPress: sayExample }))}
  />
);
