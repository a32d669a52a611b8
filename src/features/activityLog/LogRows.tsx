import type { Iso } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { DateTimePicker } from '@/components/DateTimePicker';
import { FormHeading, type FormRow, FormRows } from '@/components/FormRows';
import { OnSelectModal } from '@/components/OnSelectModal';
import { optionText } from '@/features/activities/options';
import { CustomWheelPicker } from '@/features/timers/CustomWheelPicker';
import { trackEvent } from '@/foundation/analytics';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { secondsToMinutes, startOfDay, todayDate } from '@/foundation/dates';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import type { ActivityLog } from './useActivityLog';

type Option = { title: string; value: string; translationKey: string };

interface Asked<Value> {
  /** A key; names the row and its picker. */
  label: string;
  value: Value;
  onPick: (value: Value) => void;
}

/** What a row asks for decides how it is answered. */
export type LogRow =
  | (Asked<Iso> & { asks: 'time'; from?: Iso })
  | (Asked<number> & { asks: 'duration' })
  | (Asked<string> & { asks: 'choice'; options: Option[]; event?: string })
  /** A row that answers itself. */
  | (FormRow & { asks?: undefined });

interface LogRowsProps {
  log: Pick<ActivityLog<object>, 'baby'>;
  /** A key. */
  title?: string;
  rows: LogRow[];
}

/** A card of questions. Times lie between the birth and now. */
export function LogRows({ log, title, rows }: LogRowsProps) {
  const units = useSelector(defaultUnitsSelector);
  const [open, setOpen] = useState<string>();
  const close = () => setOpen(undefined);

  const answer = (row: LogRow) => {
    if (row.asks === 'time') return todayDate(row.value, 'DD-MMM', units);
    if (row.asks === 'duration') return row.value > 0 ? secondsToMinutes(row.value, true) : undefined;
    if (row.asks === 'choice') return optionText(row.options, row.value);
  };
  return (
    <>
      <FormRows
        heading={title && <FormHeading title={localize(title)} />}
        rows={rows.map((row) =>
          row.asks
            ? {
                key: row.label,
                label: capitalizeFirstLetter(localize(row.label)),
                value: answer(row),
                placeholder: localize('label.tapToSelect'),
                onPress: () => setOpen(row.label),
              }
            : row,
        )}
      />
      {rows.map(
        (row) =>
          row.asks && <Picker key={row.label} row={row} isOpen={open === row.label} close={close} dob={log.baby.dob} />,
      )}
    </>
  );
}

interface PickerProps {
  row: Exclude<LogRow, { asks?: undefined }>;
  isOpen: boolean;
  close: () => void;
  dob: string;
}

function Picker({ row, isOpen, close, dob }: PickerProps) {
  const title = localize(row.label);
  if (row.asks === 'time') {
    return (
      <DateTimePicker
        modalOpen={isOpen}
        setOpen={close}
        title={title}
        date={row.value}
        minimumDate={row.from ?? startOfDay(dob)}
        maximumDate={new Date()}
        setDate={(date) => row.onPick(date.toISOString())}
      />
    );
  }
  if (row.asks === 'duration') {
    return (
      <CustomWheelPicker
        show={isOpen}
        onClose={close}
        selectedValue={Math.round(row.value / 60) || undefined}
        onSaveClicked={(seconds) => {
          close();
          row.onPick(seconds);
        }}
      />
    );
  }
  const { options, event } = row;
  return (
    <OnSelectModal
      modalVisible={isOpen}
      closeModal={close}
      modalTitle={row.label}
      list={options}
      selectKey="value"
      selectedValue={options.find(({ value }) => value === row.value)?.title}
      onSelect={({ value }: Option) => {
        if (event) trackEvent(event, { value });
        row.onPick(value);
      }}
    />
  );
}
