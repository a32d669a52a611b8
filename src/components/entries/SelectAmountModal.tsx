import { useState } from 'react';
import { View } from 'react-native';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { RoundedButton } from '../buttons/RoundedButton';
import { Sheet, type SheetProps } from '../dialogs/Sheet';
import { AmountBoxes, type AmountBoxesProps, UnitSwitch } from './AmountBoxes';
import { isMissing, type MeasureUnit, type UnitValue } from './amounts';

interface EntryProps extends Pick<AmountBoxesProps, 'secondLeads' | 'decimals'> {
  value: UnitValue;
  /** Number and unit are taken over together, or not at all. */
  onSave: (value: UnitValue) => void;
  /** What it can be given in. */
  units: readonly MeasureUnit[];
  /** Stays with the unit of the value. */
  isUnitFixed?: boolean;
}

/** An amount with its unit. A tap outside doesn't lose it. */
export const SelectAmountModal = ({
  visible,
  onClose,
  title,
  ...entry
}: EntryProps & Pick<SheetProps, 'visible' | 'onClose' | 'title'>) => (
  <Sheet visible={visible} onClose={onClose} title={title} closes={{ outside: false }}>
    <Entry {...entry} />
  </Sheet>
);

function Entry({ value, onSave, units, isUnitFixed = false, ...boxes }: EntryProps) {
  const [start] = useState(value);
  const [typed, setTyped] = useState(start);
  const { unit, pair, below } = units[typed.unitIndex]!;
  const save = () => !isMissing(typed) && onSave(typed);

  /** Somebody who has typed a number may correct its unit; one that was there before would become another amount. */
  const switchTo = (unitIndex: number) =>
    setTyped({ first: typed === start ? '' : typed.first, second: '', unitIndex });

  return (
    <View style={{ gap: RfH(18), paddingTop: RfH(6) }}>
      {!isUnitFixed && units.length > 1 && (
        <UnitSwitch units={units.map((each) => each.unit)} unitIndex={typed.unitIndex} onChange={switchTo} />
      )}
      <AmountBoxes
        key={unit}
        {...boxes}
        value={typed}
        onChange={(amount) => setTyped({ ...typed, ...amount })}
        pair={pair}
        unit={unit}
        below={below}
        placeholder="0"
        maxLength={7}
        onSubmitEditing={save}
      />
      <RoundedButton title={localize('common.save')} disabled={isMissing(typed)} onPress={save} />
    </View>
  );
}
