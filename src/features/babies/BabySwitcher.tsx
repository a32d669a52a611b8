import type { Baby } from '@contract/babies';
import { useDispatch, useSelector } from 'react-redux';
import { switchBaby } from '@/foundation/app/routines';
import { babyDetailSelector, babyListSelector } from '@/foundation/app/selectors';
import { BabyListModal } from './BabyChooser';
import { openNewBaby } from './navigation';

interface BabySwitcherProps {
  visible: boolean;
  onClose: () => void;
}

/** All babies, to make another the current one. */
export function BabySwitcher({ visible, onClose }: BabySwitcherProps) {
  const dispatch = useDispatch();
  const baby = useSelector(babyDetailSelector);
  const babies = useSelector(babyListSelector);
  function choose(chosen: Baby) {
    onClose();
    if (chosen.id !== baby.id) dispatch(switchBaby(chosen));
  }
  function add() {
    onClose();
    openNewBaby();
  }
  return (
    <BabyListModal
      show={visible}
      onClose={onClose}
      babyList={babies}
      chosen={baby.id}
      onPressBaby={choose}
      onPressAddNewBaby={add}
    />
  );
}
