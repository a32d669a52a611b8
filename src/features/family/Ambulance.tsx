import { CallButton } from '@/components/buttons/CallButton';
import { useEmergencyNumber } from '@/features/vaccination/emergencyNumbers';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';

/** The number that brings help where the phone is now; it needs no connection to be shown. */
export function Ambulance() {
  const number = useEmergencyNumber();
  const name = localize('family.ambulance');
  return number && <CallButton name={name} phoneNumber={number} title={`${name} ${number}`} color={tones.danger} />;
}
