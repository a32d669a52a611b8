import type { FoodUnit } from '@contract/codes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { type Amount, amountFor, precisionRound, volumeUnits } from '@/foundation/units';
import { Touch } from '../buttons/Touch';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { fromNumber, type UnitValue } from './amounts';
import { SelectAmountModal } from './SelectAmountModal';

interface AmountStepperProps {
  /** What it is the amount of. */
  name: string;
  /** As it was entered; nothing while nobody has said. */
  amount?: Amount;
  /** What else than a volume it may be given in, the likeliest first. */
  units?: readonly FoodUnit[];
  onChange: (amount: Amount) => void;
  /** It is what the screen is about. */
  large?: boolean;
}

/** How much a press adds or takes away. */
const STEPS: Record<FoodUnit, number> = { ml: 10, oz: 0.5, g: 10, cup: 0.25, serving: 0.5 };

/** To the next whole step: from 118 ml to 120, from there to 130. */
export function stepped({ value, unit }: Amount, by: 1 | -1): Amount {
  const step = STEPS[unit];
  const steps = precisionRound(value / step, 4);
  const next = by > 0 ? Math.floor(steps) + 1 : Math.ceil(steps) - 1;
  return { value: precisionRound(Math.max(0, next * step), 2), unit };
}

/**
 * An amount in the reader's unit, to be set with one thumb, or typed after a press on the figure. What nobody changes
 * stays in the unit in which it was entered.
 */
export function AmountStepper({ name, amount, units: given, onChange, large = false }: AmountStepperProps) {
  const readersUnits = useSelector(defaultUnitsSelector);
  const units: readonly FoodUnit[] = given ?? volumeUnits(readersUnits);
  const [isTyping, setTyping] = useState(false);
  const shown = amount && amountFor(readersUnits, amount);
  const { value, unit } = shown ?? { value: 0, unit: units[0]! };
  const choice = units.includes(unit) ? units : [unit, ...units];
  const start: UnitValue = { ...fromNumber(shown?.value), unitIndex: choice.indexOf(unit) };
  const unitName = localize(unit, { count: value });
  const size = large ? 52 : 44;

  function save({ first, unitIndex }: UnitValue) {
    setTyping(false);
    if (first !== start.first || unitIndex !== start.unitIndex) {
      onChange({ value: Number(first), unit: choice[unitIndex]! });
    }
  }
  const step = (by: 1 | -1) => (
    <Touch
      label={localize(by < 0 ? 'amount.less' : 'amount.more', { name })}
      disabled={by < 0 && !value}
      onPress={() => onChange(stepped({ value, unit }, by))}
      style={[styles.step, { width: size, height: size }, by < 0 && !value && styles.off]}
    >
      <Icon name={by < 0 ? 'minus' : 'plus'} size={size * 0.42} color={colors.primary} />
    </Touch>
  );
  return (
    <View style={[styles.row, large && styles.wide]}>
      {step(-1)}
      <Touch
        onPress={() => setTyping(true)}
        label={`${name}, ${shown ? `${value} ${unitName}` : localize('amount.ask')}`}
        style={[styles.figure, large && styles.fill]}
      >
        {shown ? (
          <CustomText {...(large ? figure : type.value)} color={colors.primary}>
            {value}
            <CustomText {...(large ? unitOfFigure : type.quiet)} color={colors.primary}>
              {` ${unitName}`}
            </CustomText>
          </CustomText>
        ) : (
          <CustomText {...(large ? type.section : type.body)} color={tones.quiet}>
            {localize('amount.ask')}
          </CustomText>
        )}
      </Touch>
      {step(1)}
      <SelectAmountModal
        visible={isTyping}
        onClose={() => setTyping(false)}
        title={name}
        units={choice.map((each) => ({ unit: each, mayBeNone: true }))}
        decimals
        value={start}
        onSave={save}
      />
    </View>
  );
}

/** Large already: there is one line for it. */
const figure = { fontSize: responsiveFontSize(48), fontFamily: fonts.fontSemibold, maxFontSizeMultiplier: 1.2 };
const unitOfFigure = { ...type.section, maxFontSizeMultiplier: 1.2 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(4) },
  wide: { justifyContent: 'space-between', gap: RfW(8) },
  step: { alignItems: 'center', justifyContent: 'center', borderRadius: 26, backgroundColor: tones.tint },
  off: { opacity: 0.45 },
  figure: { minHeight: 44, minWidth: RfW(72), alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  fill: { flex: 1, minHeight: responsiveFontSize(60) }, // as high as its figure: what is below stays where it is
});
