import type { DefaultUnit } from '@contract/account';
import { type FoodUnit, UNIT_KIND, type UnitKind, VOLUME_UNIT, type VolumeUnit } from '@contract/codes';
import { inSteps, precisionRound, volumeIn } from '@contract/rules/measures';

export { inSteps, precisionRound, volumeIn };

export const generateNumbersWithDifference = (start: number, count: number, step: number) =>
  Array.from({ length: count }, (_, at) => precisionRound(start + at * step, 10));

// Milk comes in millilitres where no unit stands beside it. What is measured of a baby has pages of its own: measures.ts, and temperature.ts of the contract.

/** The user's unit of that kind; nothing until it was chosen. */
export const unitOf = (units: DefaultUnit[] | null | undefined, kind: UnitKind): string | undefined =>
  units?.find(({ type }) => type === kind)?.unit;

/** What was drunk or eaten, in the unit in which it was entered. It is stored so: only who looks at it converts it. */
export interface Amount {
  value: number;
  unit: FoodUnit;
}

const isVolume = (unit: FoodUnit): unit is VolumeUnit => unit === VOLUME_UNIT.ML || unit === VOLUME_UNIT.OZ;

/** Volumes in the unit that the reader chose; what was weighed or counted as it is. */
export function amountFor(units: DefaultUnit[] | null | undefined, { value, unit }: Amount): Amount {
  const wanted = volumeUnits(units);
  if (!isVolume(unit) || wanted.includes(unit)) return { value: precisionRound(value, 2), unit };
  return { value: inSteps(volumeIn(wanted[0]!, { value, unit }), wanted[0]!), unit: wanted[0]! };
}

/** What volumes are given in: the unit that was chosen, or either. */
export function volumeUnits(units?: DefaultUnit[] | null): VolumeUnit[] {
  const all = Object.values(VOLUME_UNIT);
  const chosen = all.find((unit) => unit === unitOf(units, UNIT_KIND.VOLUME));
  return chosen ? [chosen] : all;
}
