import type { Baby } from '@contract/babies';
import type { Dose } from '@contract/schedules';
import type { Day } from '@contract/types';
import { RoundedButton, type RoundedButtonProps } from '@/components/buttons/RoundedButton';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { medicineOf } from './doses';

interface GiveProps extends Pick<RoundedButtonProps, 'look'> {
  baby: Baby;
  dose: Dose;
  /** Another day than today: what is given from here is of it. */
  day?: Day;
  onGive?: () => void;
}

/** Leads to the form that logs the dose. */
export const Give = ({ baby, dose, day, look = 'outline', onGive }: GiveProps) => (
  <RoundedButton
    look={look}
    title={localize('medicine.give')}
    label={`${localize('medicine.give')}: ${medicineOf(dose).name}`}
    onPress={() => {
      onGive?.();
      navigate('MedicationEditLog', { babyDetails: baby, selectedMedication: dose, selectedDate: day });
    }}
    style={SMALL}
  />
);

const SMALL = { minWidth: 64, minHeight: 44, borderRadius: 22, paddingHorizontal: RfW(20) };
