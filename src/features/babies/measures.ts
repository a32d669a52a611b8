import type { DefaultUnit } from '@contract/account';
import type { Measures } from '@contract/babies';
import { grown } from '@/features/activities/words';

/** Height and weight in the user's units; nothing for what was not measured. */
export const measuresOf = (growth: Measures | undefined, units: DefaultUnit[]) => ({
  height: grown(growth, 'height', { units }),
  weight: grown(growth, 'weight', { units }),
});
