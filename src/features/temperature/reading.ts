import { TEMPERATURE_UNIT, type TemperatureUnit, UNIT_KIND } from '@contract/codes';
import type { DefaultUnit, Temperature } from '@contract/types';
import { HIGH_FEVER_C, HIGH_FEVER_F } from '@/foundation/config';
import { celsiusToFahrenheit, fahrenheitToCelsius, precisionRound, unitOf } from '@/foundation/units';

/** What a thermometer showed, in the unit in which it was read. */
export type Reading = Pick<Temperature, 'temperature' | 'unit'>;

const { C, F } = TEMPERATURE_UNIT;

/** The unit that the reader chose. */
export const readersUnit = (units: DefaultUnit[]) => (unitOf(units, UNIT_KIND.TEMPERATURE) ?? C) as TemperatureUnit;

/** To a tenth, as thermometers have it: 38.9 °C stays 38.9 °C on its way there and back. */
export function degreesIn(unit: TemperatureUnit, { temperature, unit: own }: Reading) {
  const convert = unit === C ? fahrenheitToCelsius : celsiusToFahrenheit;
  return precisionRound(own === unit ? temperature : convert(temperature), 1);
}

/** In every unit: a healthy child's, where a high fever begins, how far the thermometer goes, and what can be typed. */
export const SCALES = {
  [C]: { sign: '°C', normal: 37, fever: HIGH_FEVER_C, from: 35, to: 42, atLeast: 33, below: 43.1 },
  [F]: { sign: '°F', normal: 98.6, fever: HIGH_FEVER_F, from: 95, to: 108, atLeast: 92, below: 110.1 },
} as const;

export const isHighFever = (reading: Reading) => degreesIn(reading.unit, reading) >= SCALES[reading.unit].fever;
