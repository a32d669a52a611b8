import type { DefaultUnit } from '@contract/account';
import type { Activity, FoodItem } from '@contract/activities';
import type { Baby, Growth, Measures } from '@contract/babies';
import {
  ACTIVITY_STATUS,
  type ActivityTypeCode,
  type FoodUnit,
  type GrowthKind,
  type TemperatureUnit,
  UNIT_KIND,
} from '@contract/codes';
import { degreesIn, type Reading } from '@contract/rules/temperature';
import { timeAgoFromNow } from '@/foundation/dates';
import { decodeHtmlEntities, removeUnderScore } from '@/foundation/helpers';
import { measureOf, measureText } from '@/foundation/measures';
import { localize } from '@/foundation/texts';
import { type Amount, amountFor, unitOf } from '@/foundation/units';
import { optionText } from './options';
import type { Line } from './register';
import { termText } from './terms';

// What the activities put their records into words with.

/** A text, a letter in a circle (the breast that came last is filled), or a small label of its own. */
export type Piece = string | { mark: string; on?: boolean } | { chip: string };

export interface Description {
  title: string;
  /** What the title says beside the name of the activity: without it all of it. */
  beside?: string;
  lines: Piece[][];
  /** Solid food, to be shown as pictures. */
  foods?: FoodItem[];
}

export interface Reader {
  /** The units that the user chose. */
  units?: DefaultUnit[] | null;
  baby?: Partial<Pick<Baby, 'firstName' | 'dob' | 'bornAt' | 'gender' | 'isBornPreTerm' | 'gaAtDelivery'>>;
  /** Everything there is to say, where a row says only the beginning. */
  full?: boolean;
}
export type Describe<Type extends ActivityTypeCode = ActivityTypeCode> = (
  record: Activity<Type>,
  reader: Reader,
) => Description;

export const joined = (...words: (string | undefined)[]) => words.filter(Boolean).join(' ');

/** Leaves out what a record doesn't hold. */
export function linesOf(...all: (Piece | Piece[])[]): Piece[][] {
  return all.map((line) => [line].flat().filter(Boolean)).filter((line) => line.length > 0);
}

export const chosen = (options: { title: string }[], value?: string) =>
  optionText(options, value) ?? removeUnderScore(value);

export const symptomWords = (slugs: string[] = []) => slugs.map(termText).join(', ');

// Amounts, in the reader's units

/** "120 ml" */
export function amountText(amount: Amount, { units }: Reader) {
  const { value, unit } = amountFor(units, amount);
  return `${value} ${localize(unit, { count: value })}`;
}

/** The same of a record: nothing for what was not measured. */
export const measure = (value: number | undefined, unit: FoodUnit | '' | undefined, reader: Reader) =>
  value && unit ? amountText({ value, unit }, reader) : '';

export function grown(growth: Growth | Measures | undefined, kind: GrowthKind, { units }: Reader) {
  const measured = measureOf(growth, kind);
  return measured ? measureText(measured, kind, units) : '';
}

export function degrees(record: Reading | undefined, { units }: Reader) {
  if (!record?.temperature) return '';
  const unit = (unitOf(units, UNIT_KIND.TEMPERATURE) ?? record.unit) as TemperatureUnit;
  return `${degreesIn(unit, record).toFixed(1)} °${unit.toUpperCase()}`;
}

// Records that were planned

export const isCompleted = ({ status }: Activity) => status === ACTIVITY_STATUS.COMPLETED;

/** What is still to come was neither taken nor skipped. */
export const taken = ({ status }: Activity, isTaken?: boolean) =>
  localize(status === ACTIVITY_STATUS.PENDING ? 'activity.planned' : isTaken ? 'common.taken' : 'common.skipped');

/** Given or reached; or only looked at and changed since. */
export const doneOrChanged = (record: Activity, [label, title]: Line, { baby }: Reader, now: Date): [Line, Line] => [
  [isCompleted(record) ? label : 'babySchedule.updated', decodeHtmlEntities(title)],
  ['babySchedule.on', timeAgoFromNow(isCompleted(record) ? record.startDate : record.updatedDate, now, baby)],
];
