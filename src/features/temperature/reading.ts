import type { DefaultUnit } from '@contract/account';
import type { Baby } from '@contract/babies';
import { TEMPERATURE_UNIT, type TemperatureUnit, UNIT_KIND } from '@contract/codes';
import type { ChartRow } from '@/features/activityDetails/marks';
import { HIGH_FEVER_C, HIGH_FEVER_F } from '@/foundation/config';
import { birthOf, differenceInMonth } from '@/foundation/dates';
import { degreesIn, type Reading, unitOf } from '@/foundation/units';

const { C, F } = TEMPERATURE_UNIT;

/** The unit that the reader chose. */
export const readersUnit = (units: DefaultUnit[]) => (unitOf(units, UNIT_KIND.TEMPERATURE) ?? C) as TemperatureUnit;

/** What is normal, where a high fever begins and where it alarms; how far the thermometer goes, and what can be typed. */
export const SCALES = {
  [C]: { sign: '°C', normal: 37, fever: HIGH_FEVER_C, alarming: 40, from: 35, to: 42, atLeast: 33, below: 43.1 },
  [F]: { sign: '°F', normal: 98.6, fever: HIGH_FEVER_F, alarming: 104, from: 95, to: 108, atLeast: 92, below: 110.1 },
} as const;

export const isHighFever = (reading: Reading) => degreesIn(reading.unit, reading) >= SCALES[reading.unit].fever;

const NEWBORN = { months: 3, fever: 38 };
export const isNewborn = (baby: Baby) => differenceInMonth(birthOf(baby)) < NEWBORN.months;

/** In the first three months every fever does, also one that is low. */
export const needsDoctor = (reading: Reading, baby: Baby) =>
  isHighFever(reading) || (isNewborn(baby) && degreesIn(C, reading) >= NEWBORN.fever);

/** What a chart shows: readings, or the means of days, which come without a unit and in Fahrenheit. */
export const readingsIn =
  (unit: TemperatureUnit) =>
  ({ avg_temperature, temperature: read }: ChartRow) => {
    const reading = avg_temperature ? { temperature: avg_temperature, unit: F } : read;
    return reading?.temperature ? degreesIn(unit, reading) : undefined;
  };
