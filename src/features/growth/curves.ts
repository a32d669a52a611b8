import type { Baby } from '@contract/babies';
import { GENDER, type Gender, type GrowthKind } from '@contract/codes';
import {
  type GrowthAgeUnit,
  growthCurves,
  growthCurvesAt,
  LAST_REFERENCE_MONTH,
} from '@contract/rules/growthReference';
import type { Iso } from '@contract/types';
import { daysBetween, differenceInMonth } from '@/foundation/dates';
import { type Measure, standardUnit } from '@/foundation/measures';

/** Printed charts round these the other way; parents compare with them. */
const PRINTED: [GrowthKind, Gender, month: number, curve: number, value: number][] = [
  ['weight', 'male', 24, 2, 12.2],
  ['height', 'female', 6, 2, 65.7],
  ['height', 'female', 12, 4, 78.9],
  ['height', 'female', 24, 3, 89.8],
  ['height', 'female', 60, 3, 114.4],
  ['height', 'male', 6, 3, 69.8],
  ['height', 'male', 6, 4, 71.6],
  ['height', 'male', 24, 4, 93.6],
  ['head', 'female', 6, 0, 39.7],
  ['head', 'female', 6, 1, 40.8],
  ['head', 'female', 6, 3, 43.5],
  ['head', 'female', 6, 4, 44.6],
  ['head', 'female', 12, 4, 47.5],
  ['head', 'male', 24, 2, 48.3],
];

/** There are curves for girls and for boys alone. */
export const sexOf = (gender?: string | null): Gender => (gender === GENDER.FEMALE ? GENDER.FEMALE : GENDER.MALE);

/** The five curves from the 3rd to the 97th percentile, with a value for every week or month since birth, in kg or cm. */
export const curvesOf = (kind: GrowthKind, gender: string | null | undefined, unit: GrowthAgeUnit) =>
  growthCurves(kind, sexOf(gender), unit);

/** Their values at an age in whole months, as they are printed; nothing after the fifth birthday. */
export function referenceAt(kind: GrowthKind, gender: string | null | undefined, months: number): number[] | undefined {
  if (months < 0 || months > LAST_REFERENCE_MONTH) return undefined;
  const sex = sexOf(gender);
  return curvesOf(kind, sex, 'month').map((values, curve) => {
    const isThis = ([of, whose, month, which]: (typeof PRINTED)[number]) =>
      of === kind && whose === sex && month === months && which === curve;
    return PRINTED.find(isThis)?.[4] ?? Math.round(values[months]! * 10) / 10;
  });
}

/** Until then a baby outgrows within weeks what was usual when the month began. */
const FAST_MONTHS = 6;

/** What the curves say of a baby as old as it was then. */
export function referenceOn(kind: GrowthKind, { dob, gender }: Pick<Baby, 'dob' | 'gender'>, at: Iso) {
  const months = differenceInMonth(dob, at);
  const printed = referenceAt(kind, gender, months);
  if (!printed || months >= FAST_MONTHS) return printed;
  const exact = growthCurvesAt(kind, sexOf(gender), Math.max(0, daysBetween(dob, at)));
  return exact.map((value) => Math.round(value * 10) / 10);
}

/** What half of the children measure who are as old as the baby was then. */
export const medianAt = (kind: GrowthKind, { dob, gender }: Pick<Baby, 'dob' | 'gender'>, at: Iso): Measure => ({
  value: referenceAt(kind, gender, Math.min(LAST_REFERENCE_MONTH, Math.max(0, differenceInMonth(dob, at))))![2]!,
  unit: standardUnit(kind),
});
