import type { Baby } from '@contract/babies';
import { CustomText, type } from '@/components/words/CustomText';
import { birthOf, differenceInMonth } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { weeksEarly } from './birth';

const LAST_MONTH = 24;

/** Stands where a child is compared with others: one that came early has had less time than its age says. */
export function BornEarly({ baby }: { baby: Baby }) {
  const weeks = weeksEarly(baby);
  if (!weeks || differenceInMonth(birthOf(baby)) >= LAST_MONTH) return null;
  return <CustomText {...type.quiet}>{localize('baby.bornEarly', { babyName: baby.firstName, weeks })}</CustomText>;
}
