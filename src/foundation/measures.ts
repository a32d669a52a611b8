import type { DefaultUnit } from '@contract/account';
import type { Growth } from '@contract/babies';
import { GROWTH_KIND, type GrowthKind, UNIT_KIND } from '@contract/codes';
import { FIELDS, type Measure, measureInWords, standardUnit } from '@contract/rules/measures';
import { localize } from './texts';
import { unitOf } from './units';

export * from '@contract/rules/measures';

/** The unit that the reader chose. */
export const unitFor = (kind: GrowthKind, units?: DefaultUnit[] | null) =>
  unitOf(units, kind === GROWTH_KIND.WEIGHT ? UNIT_KIND.WEIGHT : UNIT_KIND.LENGTH) as Measure['unit'] | undefined;

/** "9.35 kg", "7 lbs 8.5 oz". */
export const measureText = (measure: Measure, kind: GrowthKind, units?: DefaultUnit[] | null) =>
  measureInWords(measure, kind, unitFor(kind, units) ?? measure.unit, (unit, count) => localize(unit, { count }));

export type Measured = Partial<Record<GrowthKind, Measure>>;

export const toGrowth = (measured: Measured, units?: DefaultUnit[] | null) =>
  Object.fromEntries(
    Object.values(GROWTH_KIND).flatMap((kind) => {
      const [amount, unit] = FIELDS[kind];
      const { value, unit: own } = measured[kind] ?? {
        value: 0,
        unit: unitFor(kind, units) ?? standardUnit(kind),
      };
      return [
        [amount, value],
        [unit, own],
      ];
    }),
  ) as Growth;
