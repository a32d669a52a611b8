import type { Baby } from '@contract/babies';
import { isBeforeDue } from '@contract/rules/bornEarly';
import { useToday } from '@/components/dates/useToday';
import { CustomText, type } from '@/components/words/CustomText';
import { birthOf, daysBetween } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { weeksBehind } from './birth';

/** Stands where a child is compared with others: one that came early has had less time than its age says. */
export function BornEarly({ baby }: { baby: Baby }) {
  const today = useToday();
  const born = { ...baby, dob: birthOf(baby) };
  const weeks = weeksBehind(born, today);
  if (!weeks) return null;
  const text = isBeforeDue(born, daysBetween(born.dob, today)) ? 'baby.notDueYet' : 'baby.bornEarly';
  return <CustomText {...type.quiet}>{localize(text, { babyName: baby.firstName, weeks })}</CustomText>;
}
