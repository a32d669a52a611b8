import { ACTIVITY_TYPE, type GrowthKind, type TemperatureUnit, type UnitKind } from '@contract/codes';
import type { DefaultUnit, Growth, Temperature } from '@contract/types';
import { GrowthTypeEnum, LengthUnitEnum, TemperatureUnitEnum, WeightUnitEnum } from './enums';

type Amount = number | string | null | undefined;

export const precisionRound = (value: number | string, digits: number) => {
  const factor = 10 ** digits;
  return Math.round(Number((Number(value) * factor).toPrecision(15))) / factor;
};

export const percentage = (part: number, total: number) => (total ? (part / total) * 100 : 0);

export const generateNumbersWithDifference = (start: number, count: number, step: number) =>
  Array.from({ length: count }, (_, at) => precisionRound(start + at * step, 10));

// Every kind of amount has a base unit, in which amounts without a unit come, and one other.

const ML_AN_OUNCE = 29.5735295625;
const CM_AN_INCH = 2.54;
const KG_A_POUND = 0.45359237;

const by = (factor: number) => (value: Amount) => precisionRound(Number(value) * factor, 2);

export const mlToOz = by(1 / ML_AN_OUNCE);
export const ozToMl = by(ML_AN_OUNCE);
export const cmToInch = by(1 / CM_AN_INCH);
export const inchToCm = by(CM_AN_INCH);
export const kgToLbs = by(1 / KG_A_POUND);
export const lbsToKg = by(KG_A_POUND);
export const celsiusToFahrenheit = (value: Amount) => precisionRound((Number(value) * 9) / 5 + 32, 2);
export const fahrenheitToCelsius = (value: Amount) => precisionRound(((Number(value) - 32) * 5) / 9, 2);

/** What a thermometer showed, in the unit in which it was read. */
export type Reading = Pick<Temperature, 'temperature' | 'unit'>;

/** To a tenth, as thermometers have it: 38.9 °C stays 38.9 °C on its way there and back. */
export function degreesIn(wanted: TemperatureUnit, { temperature, unit }: Reading) {
  const convert = wanted === TemperatureUnitEnum.C ? fahrenheitToCelsius : celsiusToFahrenheit;
  return precisionRound(unit === wanted ? temperature : convert(temperature), 1);
}

const KINDS = {
  volume: { base: 'ml', other: 'oz', toOther: mlToOz, toBase: ozToMl },
  length: { base: LengthUnitEnum.CM, other: LengthUnitEnum.INCH, toOther: cmToInch, toBase: inchToCm },
  weight: { base: WeightUnitEnum.KG, other: WeightUnitEnum.LBS, toOther: kgToLbs, toBase: lbsToKg },
} as const;
type Kind = keyof typeof KINDS;

/** The user's unit of that kind; nothing until it was chosen. */
export const unitOf = (units: DefaultUnit[] | null | undefined, kind: UnitKind): string | undefined =>
  units?.find(({ type }) => type === kind)?.unit;

/** What an activity measures: a feeding and a pumping volumes, growth what was measured. */
function kindOf(activityType: string, subType?: string): Kind | undefined {
  if (activityType === ACTIVITY_TYPE.PUMPING || activityType === ACTIVITY_TYPE.FEEDING) return 'volume';
  if (activityType !== ACTIVITY_TYPE.GROWTH) return undefined;
  if (subType === GrowthTypeEnum.WEIGHT) return 'weight';
  return subType === GrowthTypeEnum.HEIGHT || subType === GrowthTypeEnum.HEAD ? 'length' : undefined;
}

const plain = (amount: Amount) => (Number(amount) || 0).toFixed(2);

/** The amount in the user's unit: two decimals when it stays as stored, a number when it was converted. */
export function getDataBasedonDefaultUnits(
  activityType: string,
  units: DefaultUnit[] | null | undefined,
  amount: Amount,
  storedUnit?: string | null,
  subType?: string,
): string | number {
  const kind = kindOf(activityType, subType);
  if (!units?.length || !(Number(amount) > 0)) return amount ? plain(amount) : 0;

  const wanted = kind && unitOf(units, kind);
  if (!kind || wanted === storedUnit) return plain(amount);
  const { base, other, toOther, toBase } = KINDS[kind];
  if (wanted === base && storedUnit === other) return toBase(amount);
  // Food is also weighed and counted: only a volume becomes another volume.
  const fromBase = subType === 'solid' ? storedUnit === base : storedUnit !== other;
  return wanted === other && fromBase ? toOther(amount) : plain(amount);
}

/** The unit to show beside the amount that `getDataBasedonDefaultUnits` gives. */
export function getDefaultUnits(
  activityType: string,
  units: DefaultUnit[] | null | undefined,
  fallback?: string,
  subType?: string,
  recordUnit?: string,
): string | undefined {
  const kind = kindOf(activityType, subType);
  const chosen = kind && unitOf(units, kind);
  switch (activityType) {
    case ACTIVITY_TYPE.PUMPING:
      return units?.length ? chosen : fallback;
    case ACTIVITY_TYPE.FEEDING: {
      if (subType !== 'solid') return chosen ?? fallback;
      const isVolume = recordUnit === KINDS.volume.base || recordUnit === KINDS.volume.other;
      return chosen && isVolume ? chosen : recordUnit;
    }
    case ACTIVITY_TYPE.GROWTH:
      return units?.length && kind ? chosen : recordUnit;
    default:
      return undefined;
  }
}

/** The choices that an amount dialog may offer. */
export function getDesiredDefaultUnitData<Option extends { title: string }>(
  units: DefaultUnit[] | null | undefined,
  options: Option[],
  kind: string,
): Option[] {
  if (!units?.length || !['length', 'volume', 'weight'].includes(kind)) return options;
  const unit = unitOf(units, kind as UnitKind)?.toLowerCase();
  return unit ? options.filter(({ title }) => title === unit) : [];
}

const MEASURES = {
  height: ['height', 'heightUnit'],
  weight: ['weight', 'weightUnit'],
  head: ['headCircumference', 'headCircumferenceUnit'],
} as const;

const NOT_MEASURED = {
  height: '' as string | number,
  heightUnit: '',
  weight: '' as string | number,
  weightUnit: '',
  startDate: '',
  headCircumferenceUnit: '',
  headCircumference: '' as string | number,
};

/** The last record that holds this measurement, in the user's unit. */
export function getLatestGrowthActivityByType(
  units: DefaultUnit[] | null | undefined,
  records: { startDate: string; growth?: Partial<Growth> }[] | null | undefined,
  type: GrowthKind,
): typeof NOT_MEASURED {
  const [amount, unit] = MEASURES[type];
  const latest = records?.find(({ growth }) => Number(growth?.[amount]) > 0 && growth?.[unit]);
  if (!latest?.growth) return { ...NOT_MEASURED };
  const stored = latest.growth[unit];
  return {
    ...NOT_MEASURED,
    startDate: latest.startDate,
    [amount]: getDataBasedonDefaultUnits(ACTIVITY_TYPE.GROWTH, units, latest.growth[amount], stored, type),
    [unit]: getDefaultUnits(ACTIVITY_TYPE.GROWTH, units, undefined, type, stored) ?? '',
  };
}

// Two-part amounts

const INCHES_A_FOOT = 12;
const OUNCES_A_POUND = 16;

/** Rounded before it is divided: 7.999 pounds are 8 pounds 0, not 7 pounds 16. */
function split(total: number, size: number) {
  const rounded = precisionRound(total, 2);
  const whole = Math.floor(rounded / size);
  return [whole, precisionRound(rounded - whole * size, 2)] as const;
}

export function inchesToFeetAndInches(total: Amount) {
  const [feet, inches] = split(Number(total), INCHES_A_FOOT);
  return { feet, inches };
}

export function lbsToLbsAndOz(total: Amount) {
  const [pounds, ounces] = split(Number(total) * OUNCES_A_POUND, OUNCES_A_POUND);
  return { pounds, ounces };
}
