import type { Medicine } from '@contract/medicines';
import { substancesIn } from '@contract/rules/allergies';
import type { Day, Id } from '@contract/types';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';
import { planLine } from './course';
import { usePlansFrom } from './usePlansFrom';

/** Both parents come home from the doctor, and each plans what was prescribed. */
export function PlannedAlready({ babyId, medicine, begin }: { babyId: Id; medicine: Medicine; begin: Day }) {
  const { data } = usePlansFrom(begin, babyId);
  const contents = substancesIn(medicine);
  const same = data?.results.filter((plan) => substancesIn(plan.medicine).some((one) => contents.includes(one))) ?? [];
  return same.map((plan) => (
    <CustomText key={plan.id} {...type.body} color={tones.danger} role="alert">
      {localize('medicine.plannedAlready', {
        name: plan.createdBy.displayName,
        medicineName: plan.medicine.name,
        schedule: planLine(plan),
      })}
    </CustomText>
  ));
}
