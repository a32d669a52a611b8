import type { Baby } from '@contract/babies';
import { CustomText, type } from '@/components/words/CustomText';
import { birthOf } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { weeksBehind } from './birth';

/** Stands where a child is compared with others: one that came early has had less time than its age says. */
export function BornEarly({ baby }: { baby: Baby }) {
  const weeks = weeksBehind({ ...baby, dob: birthOf(baby) });
  if (!weeks) return null;
  return <CustomText {...type.quiet}>{localize('baby.bornEarly', { babyName: baby.firstName, weeks })}</CustomText>;
}
