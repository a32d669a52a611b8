import type { DefaultUnit } from '@contract/account';
import type { Input } from '@contract/calls';
import { LENGTH_UNIT, TEMPERATURE_UNIT, UNIT_KIND, VOLUME_UNIT, WEIGHT_UNIT } from '@contract/codes';
import { measureUnitList, timeFormatUnitList } from '@/foundation/config';
import { unitOf } from '@/foundation/units';

/** What is chosen in each list, by its value. */
export interface UnitChoice {
  measures: string;
  temperature: string;
  timeFormat: string;
}

const IMPERIAL = measureUnitList[1]!.value;

type Records = Input<'PUT /user/updateDefaultUnits'>['data']['defaultUnits'];

/** What is saved: one record of each kind. */
export function getDefaultUnitRecords({ measures, temperature, timeFormat }: UnitChoice): Records {
  const isImperial = measures === IMPERIAL;
  return [
    { type: UNIT_KIND.LENGTH, unit: isImperial ? LENGTH_UNIT.INCH : LENGTH_UNIT.CM },
    { type: UNIT_KIND.WEIGHT, unit: isImperial ? WEIGHT_UNIT.LBS : WEIGHT_UNIT.KG },
    { type: UNIT_KIND.VOLUME, unit: isImperial ? VOLUME_UNIT.OZ : VOLUME_UNIT.ML },
    { type: UNIT_KIND.TEMPERATURE, unit: temperature },
    { type: UNIT_KIND.HOUR_FORMAT, unit: timeFormat },
  ] as Records;
}

const first = (list: { value: string }[]) => list[0]!.value;

/** The choice behind saved records. Where there are none: kilograms, and Fahrenheit, by which fever is told in India. */
export const choiceOf = (units: DefaultUnit[]): UnitChoice => ({
  measures:
    measureUnitList.find(({ value }) => value.split('/')[0] === unitOf(units, UNIT_KIND.LENGTH))?.value ??
    first(measureUnitList),
  temperature: unitOf(units, UNIT_KIND.TEMPERATURE) ?? TEMPERATURE_UNIT.F,
  timeFormat: unitOf(units, UNIT_KIND.HOUR_FORMAT) ?? first(timeFormatUnitList),
});
