import type { DefaultUnit } from '@contract/account';
import type { Baby } from '@contract/babies';
import type { GrowthKind } from '@contract/codes';
import { isBeforeDue } from '@contract/rules/bornEarly';
import type { Iso } from '@contract/types';
import dayjs from 'dayjs';
import { weeksBehind } from '@/features/babies/birth';
import { daysBetween } from '@/foundation/dates';
import { convert, type Measure, measureText, standardUnit } from '@/foundation/measures';
import { localize } from '@/foundation/texts';
import { precisionRound } from '@/foundation/units';
import { referenceOn } from './curves';

/** From where to where a measure is usual, by the curves of the baby's age; and what is said beyond that. */
const RULES = {
  /** 94 of 100 children lie between these. */
  percentile: {
    usual: (curves: number[]) => [curves[0]!, curves.at(-1)!],
    below: 'activity.baby_growth_below_average',
    above: 'activity.baby_growth_above_average',
  },
  /** Within 15 % of the middle. */
  median: {
    usual: (curves: number[]) => [curves[2]! * 0.85, curves[2]! * 1.15],
    below: 'symptoms.looksLowerThanTheAge',
    above: 'symptoms.looksHigherThanTheAge',
  },
};

type Child = Pick<Baby, 'dob' | 'gender' | 'isBornPreTerm' | 'gaAtDelivery'>;

/**
 * Who came early is small for that age, and parents weigh it most: its least is that of children born when it was due.
 * Until then there is none.
 */
function curvesSinceDue(kind: GrowthKind, baby: Child, at: Iso) {
  if (isBeforeDue(baby, daysBetween(baby.dob, at))) return undefined;
  const due = dayjs(baby.dob).add(weeksBehind(baby, at), 'week').toISOString();
  return referenceOn(kind, { ...baby, dob: due }, at);
}

/** Why to look at a value again: it is unusual for a child as old as the baby was then. "" when it isn't. */
export function growthWarning(
  rule: keyof typeof RULES,
  kind: GrowthKind,
  value: Measure,
  baby: Child,
  at: Iso,
  units: DefaultUnit[],
): string {
  const curves = referenceOn(kind, baby, at);
  if (!curves) return '';
  const { usual, below, above } = RULES[rule];
  const since = curvesSinceDue(kind, baby, at);
  const [from, to] = [usual(since ?? curves)[0]!, usual(curves)[1]!].map((bound) => ({
    value: precisionRound(bound, 4),
    unit: standardUnit(kind),
  }));
  /** Nobody needs it to the gram. */
  const about = ({ value, unit }: Measure) => measureText({ value: precisionRound(value, 1), unit }, kind, units);
  const text = (key: string) => localize(key, { from: about(from!), to: about(to!) });
  if (since && value.value < convert(from!, value.unit).value) return text(below);
  return value.value > convert(to!, value.unit).value ? text(above) : '';
}
