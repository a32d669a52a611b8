import type { Id } from '@contract/types';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useEmergencyInfo } from '@/features/babies/emergencyInfo';
import { babyListSelector } from '@/foundation/app/selectors';

/** Nobody has asked for it: once in a while is enough. */
const seldom = { goodFor: 3_600_000 };

function NumbersOf({ patientId }: { patientId: Id }) {
  useEmergencyInfo(patientId, seldom);
  return null;
}

/** Without a connection too, and to somebody who has never looked before, the device says whom to call. */
export default function NumbersAtHand() {
  const babies = useSelector(babyListSelector);
  useEffect(() => {
    // A browser fetches a screen when it is first opened, which may be too late.
    import('@/features/babies/BabyProfileScreen').catch(() => {});
    import('@/features/babies/BabyIdentificationCardScreen').catch(() => {});
    import('./EmergencyInformation').catch(() => {});
  }, []);
  return babies?.map(({ id }) => <NumbersOf key={id} patientId={id} />);
}
