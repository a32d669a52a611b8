import type { DefaultUnit } from '@contract/account';
import type { Activity } from '@contract/activities';
import { GROWTH_KIND, type GrowthKind } from '@contract/codes';
import { fromNumber, measureFrom, toNumber, typedFrom } from '@/components/entries/amounts';
import { inUnit, type Measure, measureText, pairOf, STEPS } from '@/foundation/measures';
import { growthLog } from './growthLog';
import { scaleOf } from './scales';

const choiceOf = (kind: GrowthKind, unit: Measure['unit']) => [{ unit, pair: pairOf(kind, unit) }];

test.each<[GrowthKind, Measure['unit'], first: string, second: string, string]>([
  ['weight', 'kg', '3.05', '', '3.05 kg'],
  ['weight', 'kg', '9.35', '', '9.35 kg'],
  ['weight', 'lbs', '7', '8.5', '7 lbs 8.5 oz'],
  ['weight', 'lbs', '20', '15.9', '20 lbs 15.9 oz'],
  ['height', 'cm', '75.25', '', '75.25 cm'],
  ['height', 'inch', '6.5', '2', '2 feet 6.5 inch'],
  ['height', 'inch', '11.9', '3', '3 feet 11.9 inch'],
  ['head', 'cm', '50.7', '', '50.7 cm'],
  ['head', 'inch', '17.13', '', '17.13 inch'],
])('%s typed in %s as %s %s is stored, shown and edited so', (kind, unit, first, second, text) => {
  const units: DefaultUnit[] = [{ type: kind === 'weight' ? 'weight' : 'length', unit }];
  const typed = { first, second, unitIndex: 0 };
  const { start, toRecord } = growthLog(units);
  const stored = toRecord({ ...start(''), [kind]: measureFrom(typed, choiceOf(kind, unit)) }) as Activity;
  const measure = start('', { ...stored, startDate: '' })[kind]!;
  expect(measureText(measure, kind, units)).toBe(text);
  expect(typedFrom(inUnit(measure, kind, unit), choiceOf(kind, unit))).toEqual(typed);
});

test('every tick of the rulers opens where it was set', () => {
  for (const kind of Object.values(GROWTH_KIND)) {
    for (const [name, steps] of Object.entries(STEPS[kind])) {
      const unit = name as Measure['unit'];
      const { last, parts } = scaleOf(kind, unit);
      for (let tick = 1; tick < (last + 1) * parts; tick++) {
        const pair = pairOf(kind, unit);
        const amount = toNumber(fromNumber(tick / steps, pair), pair)!;
        if (Math.round(amount * steps) !== tick) throw new Error(`${kind}: ${tick / steps} ${unit} became ${amount}`);
      }
    }
  }
});
