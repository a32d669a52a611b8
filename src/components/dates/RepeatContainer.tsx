import { REPEAT_FREQUENCY, type RepeatFrequency } from '@contract/codes';
import { useState } from 'react';
import { View } from 'react-native';
import { formatDate } from '@/foundation/dates';
import { toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { Choices } from '../choices/Choices';
import { TimeList, type TimeListRow } from '../choices/TimeList';
import { Toggle } from '../choices/Toggle';
import { CustomText, type } from '../words/CustomText';
import { DateTimePicker } from './DateTimePicker';
import { DaysSelectComponent } from './DaysSelectComponent';
import { missingIn, noRepeat, type RepeatChoice, withFrequency } from './repeatChoice';
import { daySeriesNumber, type FrequencyOption, weekDaysSeriesNumber } from './repeatTables';

const { YEARLY, MONTHLY, WEEKLY, DAILY, HOURLY, MINUTELY } = REPEAT_FREQUENCY;

const SHORTEST_MONTH = 28;

const upTo = (last: number) => Array.from({ length: last }, (_, at) => at + 1);

/** How far apart the repetitions may be, and the unit. */
const INTERVALS: Record<RepeatFrequency, [unit: string, counts: number[]]> = {
  [MINUTELY]: ['minute', [5, 10, 15, 30, 45, 90]],
  [HOURLY]: ['hour', [...upTo(24), 36, 48, 72]],
  [DAILY]: ['day', upTo(30)],
  [WEEKLY]: ['week', upTo(12)],
  [MONTHLY]: ['month', upTo(12)],
  [YEARLY]: ['year', upTo(10)],
};

interface RepeatContainerProps {
  title: string;
  value: RepeatChoice;
  onChange: (value: RepeatChoice) => void;
  frequencies: readonly FrequencyOption[];
  /** When the series begins. */
  minimumDate?: Date | string;
  maximumDate?: Date | string;
  /** Somebody has tried to save: what is missing is said. */
  isTried?: boolean;
  /** By it `focusField` scrolls to what is missing. */
  refKey?: string;
}

/** Asks how something repeats. `getRepeatConfig` makes the record of the answer. */
export function RepeatContainer({
  title,
  value,
  onChange,
  frequencies,
  minimumDate = new Date(),
  maximumDate,
  isTried = false,
  refKey,
}: RepeatContainerProps) {
  const [isEnding, setEnding] = useState(false);
  const { on, freq, interval, until } = value;
  const set = (part: Partial<RepeatChoice>) => onChange({ ...value, ...part });
  const missing = missingIn(value, minimumDate);
  const problemOf = (row: string) =>
    missing?.row === row ? { refKey, error: isTried ? localize(missing.text) : undefined } : {};

  const rows: TimeListRow[] = [
    {
      key: 'on',
      label: title,
      control: <Toggle label={title} value={on} onValueChange={(isOn) => onChange({ ...noRepeat, on: isOn })} />,
    },
  ];
  if (on)
    rows.push({
      key: 'frequency',
      label: localize('medicine.frequency'),
      ...problemOf('frequency'),
      one: {
        items: frequencies,
        value: frequencies.find(({ id }) => id === freq)?.value,
        onSelect: ({ id }: FrequencyOption) => onChange(withFrequency(value, id)),
      },
    });
  if (on && freq !== undefined) {
    const [unit, counts] = INTERVALS[freq];
    const offered = [...new Set([...counts, interval])].sort((one, other) => one - other);
    rows.push(
      {
        key: 'interval',
        label: localize('appointments.every'),
        one: {
          items: offered.map((count) => ({ value: count, title: localize(`time.${unit}`, { count }) })),
          value: interval,
          onSelect: (item) => set({ interval: item.value }),
        },
      },
      ...daysOf(value, set, problemOf('days')),
      {
        key: 'until',
        label: localize('appointments.endDate'),
        value: until && formatDate(until),
        placeholder: localize('appointments.selectDate'),
        ...problemOf('until'),
        onPress: () => setEnding(true),
      },
    );
  }

  return (
    <>
      <TimeList rows={rows} />
      <DateTimePicker
        modalOpen={isEnding}
        setOpen={setEnding}
        mode="date"
        title={localize('appointments.endDate')}
        date={until ?? minimumDate}
        setDate={(date) => set({ until: date.toISOString() })}
        minimumDate={minimumDate}
        maximumDate={maximumDate}
      />
    </>
  );
}

/** The days that the series falls on, as its frequency asks for them. */
function daysOf(
  value: RepeatChoice,
  set: (part: Partial<RepeatChoice>) => void,
  problem: Pick<TimeListRow, 'refKey' | 'error'>,
): TimeListRow[] {
  const { freq, weekdays, monthdays, months, onThe, position, positionDays } = value;
  const row = (below: TimeListRow['below']): TimeListRow => ({
    key: 'days',
    label: localize('repeat.days'),
    control: null,
    below: <View style={{ gap: RfH(12), paddingBottom: RfH(12) }}>{below}</View>,
    ...problem,
  });
  if (freq === WEEKLY)
    return [row(<DaysSelectComponent selected={weekdays} onChange={(days) => set({ weekdays: days })} />)];
  if (freq !== MONTHLY && freq !== YEARLY) return [];

  const days = row(
    <>
      {freq === YEARLY && (
        <Numbers
          count={12}
          columns={4}
          chosen={months}
          onChange={(chosen) => set({ months: chosen })}
          nameOf={(month) => formatDate(new Date(2024, month - 1, 1), 'MMM')}
        />
      )}
      <Choices
        look="segments"
        items={[
          { value: false, title: localize('appointments.each') },
          { value: true, title: localize('appointments.onthe') },
        ]}
        isOn={(isOn) => isOn === onThe}
        onPress={(isOn) => set({ onThe: isOn, monthdays: [], position: undefined, positionDays: undefined })}
      />
      {freq === MONTHLY && !onThe && (
        <Numbers count={31} columns={7} chosen={monthdays} onChange={(chosen) => set({ monthdays: chosen })} />
      )}
      {monthdays.some((date) => date > SHORTEST_MONTH) && (
        <CustomText {...type.quiet}>{localize('repeat.shortMonths')}</CustomText>
      )}
    </>,
  );
  if (!onThe) return [days];
  return [
    days,
    {
      key: 'position',
      label: localize('repeat.position'),
      one: {
        items: daySeriesNumber,
        value: daySeriesNumber.find(({ id }) => id === position)?.value,
        onSelect: ({ id }) => set({ position: id }),
      },
    },
    {
      key: 'positionDays',
      label: localize('repeat.weekday'),
      one: { items: weekDaysSeriesNumber, value: positionDays, onSelect: (item) => set({ positionDays: item.value }) },
    },
  ];
}

interface NumbersProps {
  count: number;
  columns: number;
  chosen: number[];
  onChange: (chosen: number[]) => void;
  nameOf?: (number: number) => string;
}

/** Days of the month, months of the year. */
const Numbers = ({ count, columns, chosen, onChange, nameOf = String }: NumbersProps) => (
  <Choices
    look="days"
    multiple
    columns={columns}
    items={upTo(count).map((value) => ({ value, title: nameOf(value) }))}
    isOn={(number) => chosen.includes(number)}
    onPress={(number) => onChange(toggled(chosen, number))}
  />
);
