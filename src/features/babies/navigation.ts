import type { Baby } from '@contract/babies';
import { useDispatch } from 'react-redux';
import { setUpdatedBaby } from '@/foundation/app/routines';
import { navigate } from '@/foundation/navigation';

/** The baby may be another than the current one; its id stands in the address, so that a reload stays with it. */
export function useOpenBabyProfile() {
  const dispatch = useDispatch();
  return (baby: Baby) => {
    dispatch(setUpdatedBaby(baby));
    navigate('BabyProfile', { babyId: baby.id });
  };
}

export const openNewBaby = () => navigate('NewBaby');
