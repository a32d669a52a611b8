import type { DefaultUnit } from '@contract/account';
import type { Baby, Measures } from '@contract/babies';
import type { GrowthKind } from '@contract/codes';
import { grown } from '@/features/activities/words';
import { formatDate, shownDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';

/** Height and weight in the user's units; nothing for what was not measured. */
export const measuresOf = (growth: Measures | undefined, units: DefaultUnit[]) => ({
  height: grown(growth, 'height', { units }),
  weight: grown(growth, 'weight', { units }),
});

/** When the newest of a kind was measured: each may be of another day. */
export const measureDate = (baby: Baby, kind: GrowthKind) => {
  const { measuredOn, startDate = baby.dob } = baby.growthDetails ?? {};
  return shownDate(measuredOn?.[kind] ?? startDate, baby);
};

/** "on 25 Oct 2026" */
export const measuredWhen = (baby: Baby, kind: GrowthKind) =>
  localize('baby.asOnDate', { date: formatDate(measureDate(baby, kind)) });
