import type { Consultation } from '@contract/consultations';
import { useSelector } from 'react-redux';
import { babyListSelector } from '@/foundation/app/selectors';

/** Whom the question is about. Where the child is no longer shared there is nobody for whom anything could be done. */
export function useChild({ id }: Consultation['patient']) {
  const babies = useSelector(babyListSelector);
  const baby = babies?.find((one) => one.id === id);
  return { baby, isGone: !!babies && !baby };
}
