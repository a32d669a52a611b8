import type { TimeOfDay } from '@contract/codes';
import type { Time } from '@contract/types';
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Choices } from '@/components/choices/Choices';
import { TimeWheels, WheelRefusal } from '@/components/dates/DateTimePicker';
import { Sheet } from '@/components/dialogs/Sheet';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, formatTimeText, is24Hours, timePattern } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { timeOfDayList } from './options';
import type { DoseRow } from './planForm';

interface AddTimeModalProps {
  row?: DoseRow;
  /** All of the plan. */
  rows: DoseRow[];
  /** Whose it is, where that isn't the one on the wall. */
  clock?: string;
  onSave: (row: DoseRow) => void;
  closeModal: () => void;
}

const isFree = (slot: string) => slot === 'at_specific_time';

/** When a dose is given: the part of the day, and the time within it. */
export const AddTimeModal = ({ row, clock, closeModal, ...props }: AddTimeModalProps) => (
  <Sheet
    visible={!!row}
    onClose={closeModal}
    title={[localize('medicine.timeofDay'), clock].filter(Boolean).join(', ')}
  >
    {row && <Entry key={row.time} row={row} {...props} />}
  </Sheet>
);

function Entry({ row, rows, onSave }: Omit<AddTimeModalProps, 'closeModal' | 'row' | 'clock'> & { row: DoseRow }) {
  const units = useSelector(defaultUnitsSelector);
  const pattern = timePattern(units);
  const [slot, setSlot] = useState<TimeOfDay>(row.timeOfDay);
  const [time, setTime] = useState<Time>(row.time);
  const { minTime, maxTime } = timeOfDayList.find(({ value }) => value === slot)!;
  const others = rows.filter((other) => other !== row);
  const offered = timeOfDayList.filter(
    ({ value }) => isFree(value) || !others.some((other) => other.timeOfDay === value),
  );
  const isOutside = time < minTime || time > maxTime;
  const refusal = others.some((other) => other.time === time)
    ? localize('medicine.entryAlreadyExist')
    : isOutside &&
      localize('medicine.timeOutside', {
        from: formatTimeText(minTime, pattern),
        to: formatTimeText(maxTime, pattern),
      });

  function choose(value: TimeOfDay) {
    const next = timeOfDayList.find((known) => known.value === value)!;
    setSlot(value);
    if (time < next.minTime || time > next.maxTime) setTime(next.minTime);
  }
  return (
    <View style={styles.entry}>
      <Choices
        items={offered.map(({ value, translationKey }) => ({ value, title: localize(translationKey) }))}
        isOn={(value) => value === slot}
        onPress={choose}
        label={localize('medicine.timeofDay')}
      />
      <TimeWheels
        value={dayjs(`2023-02-01T${time}`)}
        onChange={(moment) => setTime(formatDate(moment, 'HH:mm'))}
        hours24={is24Hours(units)}
        step={1}
      />
      <WheelRefusal text={refusal || ''} />
      <RoundedButton
        title={localize('medicine.setTime', { time: formatTimeText(time, pattern) })}
        disabled={!!refusal}
        onPress={() => onSave({ ...row, timeOfDay: slot, time })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ entry: { gap: RfH(16), paddingTop: RfH(4) } });
