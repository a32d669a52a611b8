import { useState } from 'react';
import { View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ChipRow } from '@/components/choices/ChipRow';
import { Stepper } from '@/components/choices/Stepper';
import { Wheel, Wheels } from '@/components/dates/Wheel';
import { Sheet } from '@/components/dialogs/Sheet';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { isToCome, type Period, periodBounds, pressMonth } from './filters';

interface PeriodChooserProps {
  dob: string;
  period: Period;
  onChange: (period: Period) => void;
}

const monthNames = (pattern: string) =>
  Array.from({ length: 12 }, (_, month) => formatDate(new Date(2024, month, 1), pattern));

/** Leafs through the album by years and months. */
export function PeriodChooser({ dob, period, onChange }: PeriodChooserProps) {
  const bounds = periodBounds(dob);
  const { year, month } = period;
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={{ gap: RfH(4) }}>
      <Stepper
        title={String(year)}
        names={[localize('memories.previousYear'), localize('memories.nextYear')]}
        back={year > bounds.first}
        forward={year < bounds.last.year}
        onStep={(by) => onChange({ year: year + by })}
        onPress={() => setOpen(true)}
        open={isOpen}
      />
      <ChipRow
        isInMargins
        label={localize('common.month')}
        items={monthNames('MMM').map((title, value) => ({ value, title, disabled: isToCome(bounds, year, value) }))}
        selected={month}
        nearest={year === bounds.last.year ? bounds.last.month : 0}
        onPress={(pressed) => onChange(pressMonth(bounds, period, pressed))}
      />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={localize('memories.whichMonth')}>
        <MonthWheels
          {...{ bounds, period }}
          onDone={(next) => {
            setOpen(false);
            onChange(next);
          }}
        />
      </Sheet>
    </View>
  );
}

interface MonthWheelsProps {
  bounds: ReturnType<typeof periodBounds>;
  period: Period;
  onDone: (period: Period) => void;
}

function MonthWheels({ bounds, period, onDone }: MonthWheelsProps) {
  const { first, last } = bounds;
  const [year, setYear] = useState(period.year);
  const [month, setMonth] = useState(period.month ?? last.month);
  const years = Array.from({ length: last.year - first + 1 }, (_, at) => String(first + at));
  const months = monthNames('MMMM').filter((_, at) => !isToCome(bounds, year, at));
  const shown = Math.min(month, months.length - 1);
  return (
    <View style={{ gap: RfH(12) }}>
      <Wheels>
        <Wheel label={localize('common.month')} items={months} index={shown} onChange={setMonth} width={RfW(130)} />
        <Wheel
          label={localize('common.year')}
          items={years}
          index={year - first}
          onChange={(at) => setYear(first + at)}
          width={RfW(90)}
        />
      </Wheels>
      <RoundedButton title={localize('common.done')} onPress={() => onDone({ year, month: shown })} />
    </View>
  );
}
