import {
  maxInputHeightCmVal,
  maxInputHeightFeetVal,
  maxInputHeightInchVal,
  maxInputheadCircumCmVal,
  maxInputheadCircumInchVal,
  maxInputWeightKgVal,
  maxInputWeightLbsVal,
  maxInputWeightOzVal,
} from '@/foundation/config';
import { inchesToFeetAndInches, lbsToLbsAndOz, precisionRound } from '@/foundation/units';

/** An amount as it is typed: one number, or two that make one, in one of two units. */
export interface UnitValue {
  first: string;
  second: string;
  unitIndex: number;
}

type Typed = Pick<UnitValue, 'first' | 'second'>;

/** Pounds with ounces, inches with feet, days with weeks; "" for one number alone. */
export type PairKind = '' | 'lbs' | 'inch' | 'weeks';

/** The second unit of each pair, and how much of the first one makes. */
export const PAIRS = {
  lbs: { second: 'oz', worth: 1 / 16 },
  inch: { second: 'feet', worth: 12 },
  weeks: { second: 'weeks', worth: 7 },
} as const;

export interface MeasureUnit {
  /** A key. */
  unit: string;
  pair?: PairKind;
  /** Each number stays below its own. */
  below?: readonly [first: number, second?: number];
  /** The least amount that makes sense. */
  atLeast?: number;
}

export const MEASURES = {
  weight: [
    { unit: 'kg', pair: '', below: [maxInputWeightKgVal] },
    { unit: 'lbs', pair: 'lbs', below: [maxInputWeightLbsVal, maxInputWeightOzVal] },
  ],
  height: [
    { unit: 'cm', pair: '', below: [maxInputHeightCmVal] },
    { unit: 'inch', pair: 'inch', below: [maxInputHeightInchVal, maxInputHeightFeetVal] },
  ],
  head: [
    { unit: 'cm', pair: '', below: [maxInputheadCircumCmVal] },
    { unit: 'inch', pair: '', below: [maxInputheadCircumInchVal] },
  ],
} satisfies Record<string, MeasureUnit[]>;

/** A lone point is no number. */
const numberOf = (text: string) => (/\d/.test(text) ? Number(text) : undefined);

export const isMissing = ({ first, second }: Typed) => !numberOf(first) && !numberOf(second);

/** Each number that is there with the key of its unit, as people say it: 7 lbs 5 oz. */
export function partsOf({ first, second }: Typed, unit: string, pair: PairKind = '', secondLeads = false) {
  const parts: [number: string, unit: string][] = [[first, unit]];
  if (pair) parts[secondLeads ? 'unshift' : 'push']([second, PAIRS[pair].second]);
  return parts.filter(([number]) => numberOf(number));
}

/** The amount in the first unit; nothing while nothing is typed. */
export function toNumber({ first, second }: Typed, pair: PairKind = ''): number | undefined {
  const one = numberOf(first);
  const other = pair ? numberOf(second) : undefined;
  if (one === undefined && other === undefined) return undefined;
  const worth = pair ? PAIRS[pair].worth : 0;
  return precisionRound((one ?? 0) + (other ?? 0) * worth, 4);
}

/** What the fields show for an amount in the first unit. */
export function fromNumber(amount: number | string | null | undefined, pair: PairKind = ''): Typed {
  if (amount === null || amount === undefined || amount === '') return { first: '', second: '' };
  if (pair === 'lbs') {
    const { pounds, ounces } = lbsToLbsAndOz(amount);
    return { first: String(pounds), second: String(ounces) };
  }
  if (pair === 'inch') {
    const { feet, inches } = inchesToFeetAndInches(amount);
    return { first: String(inches), second: String(feet) };
  }
  if (pair === 'weeks') return { first: String(Number(amount) % 7), second: String(Math.floor(Number(amount) / 7)) };
  return { first: String(amount), second: '' };
}

interface AmountRule {
  /** Up to two decimals; otherwise digits alone. */
  decimals?: boolean;
  /** Refuses decimals that reach this number. */
  below?: number;
}

/** The text to take over, or nothing when the change is refused. A comma is the point of many keyboards. */
export function filterAmount(text: string, { decimals = false, below = 0 }: AmountRule = {}): string | undefined {
  if (!decimals) return /^\d*$/.test(text) ? text : undefined;
  const typed = text.replace(',', '.');
  const fits = !below || Number(typed) < below;
  return fits && /^\d*\.?\d{0,2}$/.test(typed) ? typed : undefined;
}
