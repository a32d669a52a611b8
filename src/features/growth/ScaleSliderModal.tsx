import type { Baby } from '@contract/babies';
import type { GrowthKind } from '@contract/codes';
import type { Iso } from '@contract/types';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { keyOf } from '@/components/dates/calendarDays';
import { measureFrom, typedFrom, type UnitValue } from '@/components/entries/amounts';
import { SelectAmountModal } from '@/components/entries/SelectAmountModal';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import {
  inUnit,
  type Measure,
  measureOf,
  measureText,
  pairOf,
  STEPS,
  standardUnit,
  unitFor,
} from '@/foundation/measures';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { medianAt } from './curves';
import { RulerScaleList } from './RulerScaleList';
import { scaleOf } from './scales';
import { growthWarning } from './warning';

interface ScaleSliderModalProps {
  visible: boolean;
  onClose: () => void;
  kind: GrowthKind;
  /** Whose measure it is: the rulers begin where it was last by then. */
  baby: Baby;
  /** When it was measured. */
  at: Iso;
  value?: Measure;
  /** Gets what was confirmed. */
  onSave: (value: Measure) => void;
  /** When it asks whether a value is right. */
  rule?: Parameters<typeof growthWarning>[0];
}

/** Asks for a weight, a height or a head circumference, with two rulers or by typing. */
export function ScaleSliderModal({
  onClose,
  kind,
  baby,
  at,
  value,
  onSave,
  rule = 'percentile',
  ...sheet
}: ScaleSliderModalProps) {
  const units = useSelector(defaultUnitsSelector);
  const unit = unitFor(kind, units) ?? standardUnit(kind);
  const { below } = scaleOf(kind, unit);
  const choice = [{ unit, pair: pairOf(kind, unit), below }];
  // Whoever copies an old card begins at what is usual for that age, not at what the baby measures today.
  const { startDate = at, measuredOn } = baby.growthDetails ?? {};
  const latest = keyOf(measuredOn?.[kind] ?? startDate) <= keyOf(at) ? measureOf(baby.growthDetails, kind) : undefined;
  const known = value ?? latest ?? medianAt(kind, baby, at);
  const start = typedFrom(inUnit(known, kind, unit), choice);

  function save(typed: UnitValue) {
    // Shown in another unit, it is rounded: left alone, it stays what it was.
    const isUntouched = typed.first === start.first && typed.second === start.second;
    const measure = (isUntouched && value) || measureFrom(typed, choice)!;
    const accept = () => {
      onClose();
      onSave(measure);
    };
    const warning = measure === value ? '' : growthWarning(rule, kind, measure, baby, at, units);
    if (!warning) return accept();
    const amount = measureText(measure, kind, units);
    alertBox(localize('log.isThatRight', { amount }), warning, {
      positiveText: localize('log.correct'),
      negativeText: localize('growth.isRight', { amount }),
      onNegativeClick: accept,
    });
  }
  return (
    <SelectAmountModal
      {...sheet}
      onClose={onClose}
      title={localize(`growth.${kind}OfBaby`, { babyName: baby.firstName })}
      units={choice}
      decimals
      value={start}
      scale={(amount, onMove) => <Rulers kind={kind} value={{ value: amount, unit }} onChange={onMove} />}
      onSave={save}
    />
  );
}

interface RulersProps {
  kind: GrowthKind;
  value: Measure;
  onChange: (amount: number) => void;
}

/** Whole units, and what lies between them. The second leads on over the end of one to the next. */
function Rulers({ kind, value, onChange }: RulersProps) {
  const { names, last, parts, every, figureOf } = scaleOf(kind, value.unit);
  const steps = STEPS[kind][value.unit]!;
  const place = Math.round(value.value * steps);
  const whole = Math.floor(place / parts);
  const ruler = { text: measureText(value, kind) };
  return (
    <View style={{ gap: RfH(12) }}>
      <RulerScaleList
        {...ruler}
        name={localize(names[0])}
        value={whole}
        last={last}
        every={10}
        figureOf={String}
        onChange={(next) => onChange((next * parts + (place % parts)) / steps)}
      />
      <RulerScaleList
        {...ruler}
        name={localize(names[1])}
        value={place}
        last={last * parts + parts - 1}
        every={every}
        figureOf={(tick) => figureOf(tick % parts)}
        onChange={(next) => onChange(next / steps)}
      />
    </View>
  );
}
