import type { Id } from '@contract/types';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { babyListSelector } from '@/foundation/app/selectors';
import { useQuery } from '@/foundation/store/useQuery';
import { keepAccesses, keepContacts } from './calls';

function NumbersOf({ patientId }: { patientId: Id }) {
  useQuery(keepContacts, { patientId });
  useQuery(keepAccesses, { patientId });
  return null;
}

/** Without a connection too, and to somebody who has never looked before, the device says whom to call. */
export default function NumbersAtHand() {
  const babies = useSelector(babyListSelector);
  useEffect(() => {
    // A browser fetches a screen when it is first opened, which may be too late.
    import('@/features/babies/BabyProfileScreen').catch(() => {});
    import('./EmergencyInformation').catch(() => {});
  }, []);
  return babies?.map(({ id }) => <NumbersOf key={id} patientId={id} />);
}
