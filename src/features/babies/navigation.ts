import type { Baby } from '@contract/types';
import { useDispatch } from 'react-redux';
import { setUpdatedBaby } from '@/foundation/app/routines';
import { navigate } from '@/foundation/navigation';

/** The profile shows the baby that was opened last, current or not. */
export function useOpenBabyProfile() {
  const dispatch = useDispatch();
  return (baby: Baby) => {
    dispatch(setUpdatedBaby(baby));
    navigate('BabyProfile');
  };
}

export const openNewBaby = () => navigate('NewBaby', { updateData: {}, navigateFrom: 'babyDashboard' });
