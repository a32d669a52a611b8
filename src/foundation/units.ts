import {
  ACTIVITY_TYPE,
  type FoodUnit,
  type TemperatureUnit,
  UNIT_KIND,
  type UnitKind,
  VOLUME_UNIT,
  type VolumeUnit,
} from '@contract/codes';
import { precisionRound } from '@contract/measures';
import type { DefaultUnit, Temperature } from '@contract/types';
import { TemperatureUnitEnum } from './enums';

type Figure = number | string | null | undefined;

export { precisionRound };

export const generateNumbersWithDifference = (start: number, count: number, step: number) =>
  Array.from({ length: count }, (_, at) => precisionRound(start + at * step, 10));

// Milk comes in millilitres where no unit stands beside it. What is measured of a baby has its own page: measures.ts.

const [BASE, OTHER] = ['ml', 'oz'];
const ML_AN_OUNCE = 29.5735295625;

const ozToMl = (value: Figure) => precisionRound(Number(value) * ML_AN_OUNCE, 2);
const mlToOz = (value: Figure) => precisionRound(Number(value) / ML_AN_OUNCE, 2);

/** What was drunk, as exact as it can be stored in the other unit. */
export const volumeIn = (wanted: VolumeUnit, { value, unit }: Amount) => ({
  value: unit === wanted ? value : (wanted === OTHER ? mlToOz : ozToMl)(value),
  unit: wanted,
});

/**
 * To be read, what was converted or added up is no more exact than what it was made of: whole millilitres, but for the
 * first drops, and hundredths of an ounce, since many pour quarters.
 */
export const inSteps = (value: number, unit: string) => precisionRound(value, unit === OTHER ? 2 : value < 10 ? 1 : 0);

const celsiusToFahrenheit = (value: Figure) => precisionRound((Number(value) * 9) / 5 + 32, 2);
export const fahrenheitToCelsius = (value: Figure) => precisionRound(((Number(value) - 32) * 5) / 9, 2);

/** What a thermometer showed, in the unit in which it was read. */
export type Reading = Pick<Temperature, 'temperature' | 'unit'>;

/** To a tenth, as thermometers have it: 38.9 °C stays 38.9 °C on its way there and back. */
export function degreesIn(wanted: TemperatureUnit, { temperature, unit }: Reading) {
  const convert = wanted === TemperatureUnitEnum.C ? fahrenheitToCelsius : celsiusToFahrenheit;
  return precisionRound(unit === wanted ? temperature : convert(temperature), 1);
}

/** The user's unit of that kind; nothing until it was chosen. */
export const unitOf = (units: DefaultUnit[] | null | undefined, kind: UnitKind): string | undefined =>
  units?.find(({ type }) => type === kind)?.unit;

const isMilk = (activityType: string) =>
  activityType === ACTIVITY_TYPE.PUMPING || activityType === ACTIVITY_TYPE.FEEDING;

const plain = (amount: Figure) => (Number(amount) || 0).toFixed(2);

/** The amount in the user's unit: two decimals when it stays as stored, a number when it was converted. */
export function getDataBasedonDefaultUnits(
  activityType: string,
  units: DefaultUnit[] | null | undefined,
  amount: Figure,
  storedUnit?: string | null,
  subType?: string,
): string | number {
  if (!units?.length || !(Number(amount) > 0)) return amount ? plain(amount) : 0;

  const wanted = isMilk(activityType) && unitOf(units, 'volume');
  if (!wanted || wanted === storedUnit) return plain(amount);
  if (wanted === BASE && storedUnit === OTHER) return inSteps(ozToMl(amount), BASE);
  // Food is also weighed and counted: only a volume becomes another volume.
  const fromBase = subType === 'solid' ? storedUnit === BASE : storedUnit !== OTHER;
  return wanted === OTHER && fromBase ? mlToOz(amount) : plain(amount);
}

/** The unit to show beside the amount that `getDataBasedonDefaultUnits` gives. */
export function getDefaultUnits(
  activityType: string,
  units: DefaultUnit[] | null | undefined,
  fallback?: string,
  subType?: string,
  recordUnit?: string,
): string | undefined {
  const chosen = unitOf(units, 'volume');
  switch (activityType) {
    case ACTIVITY_TYPE.PUMPING:
      return units?.length ? chosen : fallback;
    case ACTIVITY_TYPE.FEEDING: {
      if (subType !== 'solid') return chosen ?? fallback;
      const isVolume = recordUnit === BASE || recordUnit === OTHER;
      return chosen && isVolume ? chosen : recordUnit;
    }
    default:
      return undefined;
  }
}

/** What was drunk or eaten, in the unit in which it was entered. It is stored so: only who looks at it converts it. */
export interface Amount {
  value: number;
  unit: FoodUnit;
}

/** Volumes in the unit that the reader chose; what was weighed or counted as it is. */
export const amountFor = (units: DefaultUnit[] | null | undefined, { value, unit }: Amount): Amount => ({
  value: Number(getDataBasedonDefaultUnits(ACTIVITY_TYPE.FEEDING, units, value, unit, 'solid')),
  unit: getDefaultUnits(ACTIVITY_TYPE.FEEDING, units, unit, 'solid', unit) as FoodUnit,
});

/** What volumes are given in: the unit that was chosen, or either. */
export function volumeUnits(units?: DefaultUnit[] | null): VolumeUnit[] {
  const all = Object.values(VOLUME_UNIT);
  const chosen = all.find((unit) => unit === unitOf(units, UNIT_KIND.VOLUME));
  return chosen ? [chosen] : all;
}
